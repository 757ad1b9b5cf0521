/*
 * Renders depths alone into a texture this class owns: the constructor ties the texture to a
 * framebuffer, and Begin makes that framebuffer the target for the draws that follow.
 */
namespace Velmora.Engine;

/// <summary>A render target with only a depth buffer.</summary>
sealed class DepthTarget
{
    readonly GpuHandle handle = new(GpuKind.Framebuffer);
    readonly int width, height;

    public Texture Texture { get; }

    public unsafe DepthTarget(int width, int height)
    {
        (this.width, this.height, Texture) = (width, height, new(width, height, TextureKind.Shadow));
        uint id = Texture.GpuId;
        Gl.BindFramebuffer(Gl.Framebuffer, handle.Id);
        Gl.FramebufferTexture2D(Gl.Framebuffer, Gl.DepthAttachment, Gl.Texture2D, id, 0);
        // No colour buffer is attached, so colour output is turned off.
        Gl.DrawBuffer(Gl.Zero);
    }

    public unsafe void Begin()
    {
        Gl.BindFramebuffer(Gl.Framebuffer, handle.Id);
        Gl.Viewport(0, 0, width, height);
        // Clearing obeys the scissor rectangle and the depth mask, so both must be set first.
        DrawState.ClipNothing();
        DrawState.Set(Blending.None, DepthUse.Write, Faces.Front);
        Gl.Clear(Gl.DepthBit);
    }
}

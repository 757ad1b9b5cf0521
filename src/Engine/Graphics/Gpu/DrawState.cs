namespace Velmora.Engine;

/// <summary>
/// How new colours are put over those that are there. Half mixes both in equal
/// shares; Multiply tints them; DepthOnly leaves them as they are.
/// </summary>
public enum Blending { None, Alpha, Premultiplied, Half, Additive, Multiply, DepthOnly }

/// <summary>
/// How depths are used. Write: they are tested and written. Test:
/// they are only tested. Behind: only what something else hides
/// is drawn. None: things are drawn over everything.
/// </summary>
public enum DepthUse { None, Test, Behind, Write }

public enum Faces { Both, Front, Back }

/// <summary>Blending, depth test and culling for the next draw calls. Only changes reach the driver.</summary>
public static unsafe class DrawState
{
    static Blending? blending;
    static DepthUse? depth;
    static Faces? faces;
    static bool clipped;

    public static void Set(Blending blend, DepthUse depthUse, Faces shown = Faces.Both)
    {
        if (blend != blending) SetBlending(blend);
        if (depthUse != depth) SetDepth(depthUse);
        if (shown != faces) SetFaces(shown);
    }

    static void SetBlending(Blending value)
    {
        blending = value;
        Switch(Gl.Blend, value != Blending.None);
        if (value == Blending.Alpha) Gl.BlendFunc(Gl.SourceAlpha, Gl.OneMinusSourceAlpha);
        else if (value == Blending.Premultiplied) Gl.BlendFunc(Gl.One, Gl.OneMinusSourceAlpha);
        else if (value == Blending.Half)
        {
            Gl.BlendColor(0, 0, 0, 0.5f);
            Gl.BlendFunc(Gl.ConstantAlpha, Gl.ConstantAlpha);
        }
        else if (value == Blending.Additive) Gl.BlendFunc(Gl.SourceAlpha, Gl.One);
        else if (value == Blending.Multiply) Gl.BlendFunc(Gl.Zero, Gl.SourceColour);
        else if (value == Blending.DepthOnly) Gl.BlendFunc(Gl.Zero, Gl.One);
    }

    static void SetDepth(DepthUse value)
    {
        depth = value;
        Switch(Gl.DepthTest, value != DepthUse.None);
        Gl.DepthFunc(value == DepthUse.Behind ? Gl.Greater : Gl.LessOrEqual);
        Gl.DepthMask((byte)(value == DepthUse.Write ? 1 : 0));
    }

    static void SetFaces(Faces value)
    {
        faces = value;
        Switch(Gl.CullFaces, value != Faces.Both);
        Gl.CullFace(value == Faces.Back ? Gl.Front : Gl.Back);
    }

    /// <summary>Sets the scissor rectangle, in pixels from the bottom left of the target.</summary>
    public static void Clip(int x, int y, int width, int height)
    {
        if (!clipped) Switch(Gl.ScissorTest, clipped = true);
        Gl.Scissor(x, y, Math.Max(0, width), Math.Max(0, height));
    }

    public static void ClipNothing()
    {
        if (clipped) Switch(Gl.ScissorTest, clipped = false);
    }

    static void Switch(uint what, bool on) { if (on) Gl.Enable(what); else Gl.Disable(what); }

    /// <summary>Drops the cached state, after other code has called OpenGL or when the window is new.</summary>
    public static void Forget()
    {
        blending = null;
        depth = null;
        faces = null;
        clipped = true;
        ClipNothing();
        ShaderProgram.Forget();
        Mesh.Forget();
        Texture.Forget();
    }
}

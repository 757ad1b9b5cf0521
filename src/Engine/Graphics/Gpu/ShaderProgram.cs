using System.Numerics;
using System.Runtime.InteropServices;
using System.Text;

namespace Velmora.Engine;

/// <summary>
/// A compiled program. Ask for the number of each uniform once, with <see cref="Find"/>, and set it by that number.
/// A block named "Frame" holds what all programs of a picture share, see <see cref="FrameValues"/>.
/// </summary>
public sealed unsafe class ShaderProgram
{
    static uint used;
    readonly GpuHandle handle = new(GpuKind.Program);

    /// <param name="name">The name of the program for messages.</param>
    /// <param name="defines">Preprocessor symbols that choose a variant.</param>
    public ShaderProgram(string name, string vertex, string fragment, params ReadOnlySpan<string> defines)
    {
        var head = new StringBuilder("#version 330\n");
        foreach (var word in defines) head.Append("#define ").Append(word).Append('\n');
        uint v = Compile(Gl.VertexShader, head + vertex, name), f = Compile(Gl.FragmentShader, head + fragment, name);
        Gl.AttachShader(handle.Id, v); Gl.AttachShader(handle.Id, f);
        Gl.LinkProgram(handle.Id);
        // The shaders are detached: an attached one would be kept with all that was made of its text.
        Gl.DetachShader(handle.Id, v); Gl.DetachShader(handle.Id, f);
        Gl.DeleteShader(v); Gl.DeleteShader(f);
        int ok;
        Gl.GetProgramiv(handle.Id, Gl.LinkStatus, &ok);
        if (ok == 0) throw new InvalidOperationException($"Shader {name}: {Message(Gl.GetProgramInfoLog, handle.Id)}");
    }

    /// <summary>The number of a uniform; −1 when the program does not use it. Setting that does nothing.</summary>
    public int Find(string uniform)
    {
        fixed (byte* text = Encoding.ASCII.GetBytes(uniform + '\0')) return Gl.GetUniformLocation(handle.Id, text);
    }

    /// <summary>Connects a uniform block with a numbered slot of <see cref="GpuValues{T}"/>.</summary>
    public void Connect(string block, uint slot)
    {
        fixed (byte* text = Encoding.ASCII.GetBytes(block + '\0'))
            if (Gl.GetUniformBlockIndex(handle.Id, text) is >= 0 and var index)
                Gl.UniformBlockBinding(handle.Id, (uint)index, slot);
    }

    /// <summary>Makes this the program for the next draws, and for the setters.</summary>
    public void Use()
    {
        if (used == handle.Id) return;
        Gl.UseProgram(used = handle.Id);
    }

    /// <summary>Forgets which program is bound, after other code has called OpenGL.</summary>
    internal static void Forget() => used = 0;

    public void Set(int place, int value) { Use(); Gl.Uniform1i(place, value); }
    public void Set(int place, float value) { Use(); Gl.Uniform1fv(place, 1, &value); }
    public void Set(int place, Vector2 value) { Use(); Gl.Uniform2fv(place, 1, (float*)&value); }
    public void Set(int place, Vector3 value) { Use(); Gl.Uniform3fv(place, 1, (float*)&value); }
    public void Set(int place, Vector4 value) { Use(); Gl.Uniform4fv(place, 1, (float*)&value); }

    public void Set(int place, ReadOnlySpan<Vector4> values)
    {
        Use();
        fixed (Vector4* v = values) Gl.Uniform4fv(place, values.Length, (float*)v);
    }

    public void Set(int place, in Matrix4x4 value)
    {
        Use();
        fixed (Matrix4x4* m = &value) Gl.UniformMatrix4fv(place, 1, 0, (float*)m);
    }

    static uint Compile(uint kind, string source, string name)
    {
        uint shader = Gl.CreateShader(kind);
        fixed (byte* text = Encoding.UTF8.GetBytes(source + '\0'))
        {
            byte* onlyPart = text;
            Gl.ShaderSource(shader, 1, &onlyPart, null);
        }
        Gl.CompileShader(shader);
        int ok;
        Gl.GetShaderiv(shader, Gl.CompileStatus, &ok);
        if (ok != 0) return shader;
        throw new InvalidOperationException($"Shader {name}: {Message(Gl.GetShaderInfoLog, shader)}");
    }

    static string Message(delegate* unmanaged<uint, int, int*, byte*, void> ask, uint of)
    {
        var text = stackalloc byte[2048];
        ask(of, 2048, null, text);
        return Marshal.PtrToStringUTF8((nint)text)!.Trim();
    }
}

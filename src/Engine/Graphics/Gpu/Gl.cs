/*
 * Binds the engine to the OpenGL driver through raw function pointers, held in static fields
 * beside the constants that are passed to them. The static initialisers fill the fields: Proc
 * takes the field's own name, ProcIfAny puts "gl" before it, and Address asks the system's OpenGL
 * library. A required function that is missing makes the whole type fail to initialise, while
 * ReleaseShaderCompiler may stay null. Constants are compiled into their users, so reading one
 * loads nothing. The pointers check neither arguments nor errors, so callers must keep to OpenGL's
 * own rules.
 */
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using unsafe Ask = delegate* unmanaged<uint, uint, int*, void>;
using unsafe Bind1 = delegate* unmanaged<uint, void>;
using unsafe Bind2 = delegate* unmanaged<uint, uint, void>;
using unsafe Find = delegate* unmanaged<uint, byte*, int>;
using unsafe Four = delegate* unmanaged<int, int, int, int, void>;
using unsafe Make = delegate* unmanaged<int, uint*, void>;
using unsafe Tell = delegate* unmanaged<uint, int, int*, byte*, void>;
using unsafe Write = delegate* unmanaged<int, int, float*, void>;

namespace Velmora.Engine;

/// <summary>
/// The OpenGL functions and constants that the engine uses. They load at first use, with a window open.
/// </summary>
static unsafe class Gl
{
    /// <summary>
    /// The field's name is the lookup key: Enable asks for "glEnable", so renaming a field here
    /// breaks the load. The cast is not checked either; a function put under a type with other
    /// parameters would corrupt its call.
    /// </summary>
    public static readonly Bind1
        Enable = (Bind1)Proc(), Disable = (Bind1)Proc(), UseProgram = (Bind1)Proc(), ActiveTexture = (Bind1)Proc(),
        CullFace = (Bind1)Proc(), DepthFunc = (Bind1)Proc(), BindVertexArray = (Bind1)Proc(),
        EnableVertexAttribArray = (Bind1)Proc(), Clear = (Bind1)Proc(), GenerateMipmap = (Bind1)Proc(),
        CompileShader = (Bind1)Proc(), LinkProgram = (Bind1)Proc(), DeleteShader = (Bind1)Proc(),
        DeleteProgram = (Bind1)Proc(), DrawBuffer = (Bind1)Proc();

    public static readonly Bind2
        BindTexture = (Bind2)Proc(), BindBuffer = (Bind2)Proc(), BindFramebuffer = (Bind2)Proc(),
        BindRenderbuffer = (Bind2)Proc(), AttachShader = (Bind2)Proc(), DetachShader = (Bind2)Proc(),
        BlendFunc = (Bind2)Proc();

    /// <summary>
    /// Takes a count and a pointer to that many names, which Gen functions write and Delete
    /// functions read.
    /// </summary>
    public static readonly Make
        GenTextures = (Make)Proc(), GenBuffers = (Make)Proc(), GenVertexArrays = (Make)Proc(),
        GenFramebuffers = (Make)Proc(), GenRenderbuffers = (Make)Proc(), DeleteTextures = (Make)Proc(),
        DeleteBuffers = (Make)Proc(), DeleteVertexArrays = (Make)Proc(), DeleteFramebuffers = (Make)Proc(),
        DeleteRenderbuffers = (Make)Proc();

    public static readonly Four
        Viewport = (Four)Proc(), Scissor = (Four)Proc();

    /// <summary>
    /// Both give -1 when the shader has no such active name: the block index is unsigned in OpenGL,
    /// and its invalid value 0xFFFFFFFF reads as -1 in an int. The name must end in a zero byte.
    /// </summary>
    public static readonly Find
        GetUniformLocation = (Find)Proc(), GetUniformBlockIndex = (Find)Proc();

    public static readonly Ask
        GetShaderiv = (Ask)Proc(), GetProgramiv = (Ask)Proc();

    /// <summary>
    /// The arguments are the object, the size of the buffer in bytes, where to put the length
    /// written, and the buffer.
    /// </summary>
    public static readonly Tell
        GetShaderInfoLog = (Tell)Proc(), GetProgramInfoLog = (Tell)Proc();

    /// <summary>
    /// The count is in vectors, not floats: Uniform3fv with a count of 2 reads six floats.
    /// </summary>
    public static readonly Write
        Uniform1fv = (Write)Proc(), Uniform2fv = (Write)Proc(), Uniform3fv = (Write)Proc(), Uniform4fv = (Write)Proc();

    /// <summary>
    /// OpenGL's boolean is one byte, so it is passed as a byte of 0 or 1.
    /// </summary>
    public static readonly delegate* unmanaged<byte, void> DepthMask = (delegate* unmanaged<byte, void>)Proc();
    public static readonly delegate* unmanaged<uint> CreateProgram = (delegate* unmanaged<uint>)Proc();
    public static readonly delegate* unmanaged<void> Finish = (delegate* unmanaged<void>)Proc();
    public static readonly delegate* unmanaged<uint, uint> CreateShader = (delegate* unmanaged<uint, uint>)Proc();
    public static readonly delegate* unmanaged<uint, uint> CheckFramebufferStatus =
        (delegate* unmanaged<uint, uint>)Proc();
    public static readonly delegate* unmanaged<uint, int*, void> GetIntegerv =
        (delegate* unmanaged<uint, int*, void>)Proc();
    /// <summary>
    /// The text belongs to the driver and must not be freed; Gpu copies it into a managed string.
    /// </summary>
    public static readonly delegate* unmanaged<uint, byte*> GetString = (delegate* unmanaged<uint, byte*>)Proc();
    public static readonly delegate* unmanaged<uint, int, void> PixelStorei =
        (delegate* unmanaged<uint, int, void>)Proc();
    public static readonly delegate* unmanaged<int, int, void> Uniform1i = (delegate* unmanaged<int, int, void>)Proc();
    /// <summary>
    /// The last argument holds the lengths of the strings; null means that each ends in a zero
    /// byte.
    /// </summary>
    public static readonly delegate* unmanaged<uint, int, byte**, int*, void> ShaderSource =
        (delegate* unmanaged<uint, int, byte**, int*, void>)Proc();
    public static readonly delegate* unmanaged<int, int, byte, float*, void> UniformMatrix4fv =
        (delegate* unmanaged<int, int, byte, float*, void>)Proc();
    public static readonly delegate* unmanaged<uint, uint, uint, void> UniformBlockBinding =
        (delegate* unmanaged<uint, uint, uint, void>)Proc();
    public static readonly delegate* unmanaged<uint, uint, uint, void> BindBufferBase =
        (delegate* unmanaged<uint, uint, uint, void>)Proc();
    /// <summary>
    /// The offset, the fourth argument, must be a multiple of the value queried with
    /// UniformOffsetAlignment when the target is UniformBuffer.
    /// </summary>
    public static readonly delegate* unmanaged<uint, uint, uint, nint, nint, void> BindBufferRange =
        (delegate* unmanaged<uint, uint, uint, nint, nint, void>)Proc();
    public static readonly delegate* unmanaged<float, float, float, float, void> ClearColor =
        (delegate* unmanaged<float, float, float, float, void>)Proc();
    public static readonly delegate* unmanaged<float, float, float, float, void> BlendColor =
        (delegate* unmanaged<float, float, float, float, void>)Proc();
    /// <summary>
    /// The size is in bytes, so DynamicMesh multiplies its counts by the size of an element.
    /// </summary>
    public static readonly delegate* unmanaged<uint, nint, void*, uint, void> BufferData =
        (delegate* unmanaged<uint, nint, void*, uint, void>)Proc();
    /// <summary>
    /// With an element buffer bound, the last argument is a byte offset into it, not an address.
    /// The count is in indices, three for each triangle.
    /// </summary>
    public static readonly delegate* unmanaged<uint, int, uint, void*, void> DrawElements =
        (delegate* unmanaged<uint, int, uint, void*, void>)Proc();
    /// <summary>
    /// The pointer is likewise a byte offset into the bound array buffer, and the byte argument
    /// says whether integers are scaled to the range of 0 to 1 or -1 to 1.
    /// </summary>
    public static readonly delegate* unmanaged<uint, int, uint, byte, int, void*, void> VertexAttribPointer =
        (delegate* unmanaged<uint, int, uint, byte, int, void*, void>)Proc();
    public static readonly delegate* unmanaged<uint, uint, int, void> TexParameteri =
        (delegate* unmanaged<uint, uint, int, void>)Proc();
    /// <summary>
    /// Rows are read with the unpack alignment. Gpu.Begin sets it to 1, because an RGB row 5 pixels
    /// wide has 15 bytes, and the default of 4 would skip to 16.
    /// </summary>
    public static readonly delegate* unmanaged<uint, int, int, int, int, int, uint, uint, void*, void> TexImage2D =
        (delegate* unmanaged<uint, int, int, int, int, int, uint, uint, void*, void>)Proc();
    public static readonly delegate* unmanaged<uint, int, int, int, int, int, uint, uint, void*, void> TexSubImage2D =
        (delegate* unmanaged<uint, int, int, int, int, int, uint, uint, void*, void>)Proc();
    public static readonly delegate* unmanaged<uint, uint, uint, uint, int, void> FramebufferTexture2D =
        (delegate* unmanaged<uint, uint, uint, uint, int, void>)Proc();
    public static readonly delegate* unmanaged<uint, uint, uint, uint, void> FramebufferRenderbuffer =
        (delegate* unmanaged<uint, uint, uint, uint, void>)Proc();
    public static readonly delegate* unmanaged<uint, int, uint, int, int, void> RenderbufferStorageMultisample =
        (delegate* unmanaged<uint, int, uint, int, int, void>)Proc();
    /// <summary>
    /// The first eight numbers are two opposite corners of the source and then of the destination,
    /// not widths and heights.
    /// </summary>
    public static readonly delegate* unmanaged<int, int, int, int, int, int, int, int, uint, uint, void>
        BlitFramebuffer = (delegate* unmanaged<int, int, int, int, int, int, int, int, uint, uint, void>)Proc();
    public static readonly delegate* unmanaged<int, int, int, int, uint, uint, void*, void> ReadPixels =
        (delegate* unmanaged<int, int, int, int, uint, uint, void*, void>)Proc();

    /// <summary>Releases the shader compiler; null in drivers before OpenGL 4.1.</summary>
    public static readonly delegate* unmanaged<void> ReleaseShaderCompiler =
        (delegate* unmanaged<void>)ProcIfAny("ReleaseShaderCompiler");

    // Objects and their targets
    public const uint
        Texture2D = 0x0DE1, Texture0 = 0x84C0, Framebuffer = 0x8D40, ReadFramebuffer = 0x8CA8, DrawFramebuffer = 0x8CA9,
        Renderbuffer = 0x8D41, ColorAttachment0 = 0x8CE0, DepthAttachment = 0x8D00, FramebufferComplete = 0x8CD5,
        ArrayBuffer = 0x8892, ElementArrayBuffer = 0x8893, UniformBuffer = 0x8A11, StaticDraw = 0x88E4,
        StreamDraw = 0x88E0;

    // Data types and pixel formats
    public const uint
        Triangles = 0x0004, Byte = 0x1401, UnsignedInt = 0x1405, Float = 0x1406, Red = 0x1903, Rgb = 0x1907,
        Rgba = 0x1908, Rgba8 = 0x8058, R8 = 0x8229, Depth16 = 0x81A5, Depth24 = 0x81A6, DepthComponent = 0x1902,
        UnpackAlignment = 0x0CF5, PackAlignment = 0x0D05;

    // Texture parameters
    public const uint
        Nearest = 0x2600, Linear = 0x2601, LinearMipmapLinear = 0x2703, Repeat = 0x2901, ClampToEdge = 0x812F,
        MagFilter = 0x2800, MinFilter = 0x2801, WrapS = 0x2802, WrapT = 0x2803, CompareMode = 0x884C,
        CompareToTexture = 0x884E;

    // Draw state
    public const uint
        ColorBit = 0x4000, DepthBit = 0x0100, DepthTest = 0x0B71, Blend = 0x0BE2, CullFaces = 0x0B44,
        ScissorTest = 0x0C11, Front = 0x0404, Back = 0x0405, Zero = 0, One = 1, SourceColour = 0x0300,
        SourceAlpha = 0x0302, OneMinusSourceAlpha = 0x0303, ConstantAlpha = 0x8003, LessOrEqual = 0x0203,
        Greater = 0x0204;

    // Shaders
    public const uint
        FragmentShader = 0x8B30, VertexShader = 0x8B31, CompileStatus = 0x8B81, LinkStatus = 0x8B82;

    // Queries
    public const uint
        UniformOffsetAlignment = 0x8A34, Renderer = 0x1F01, DedicatedMemory = 0x9047, Version = 0x1F02,
        MajorVersion = 0x821B, MinorVersion = 0x821C, MaxTextureSize = 0x0D33;

    /// <summary>The address of the OpenGL function after which a field is named.</summary>
    static void* Proc([CallerMemberName] string name = "")
    {
        // Null must be caught here, since calling a null function pointer would crash the process
        // instead of throwing.
        void* address = ProcIfAny(name);
        if (address != null) return address;
        throw new NotSupportedException($"The graphics driver lacks gl{name}: OpenGL 3.3 is needed");
    }

    static void* ProcIfAny(string name)
    {
        // The driver's loader reads a zero-terminated name from native memory, which the finally
        // block frees even if the lookup throws.
        var text = Marshal.StringToCoTaskMemUTF8("gl" + name);
        try { return Address((byte*)text, "gl" + name); }
        finally { Marshal.FreeCoTaskMem(text); }
    }

    /// <summary>
    /// Both parameters carry the same name: bytes for the driver's loader, a string for .NET's
    /// export lookup.
    /// </summary>
    static void* Address(byte* name, string export)
    {
        const string OnMac = "/System/Library/Frameworks/OpenGL.framework/OpenGL";
        // The framework on macOS exports its functions directly, so no loader is asked.
        if (OperatingSystem.IsMacOS())
            return NativeLibrary.TryGetExport(NativeLibrary.Load(OnMac), export, out var known) ? (void*)known : null;
        bool windows = OperatingSystem.IsWindows();
        // Throws if the library itself is absent. It is not unloaded, so the addresses stay valid.
        var library = NativeLibrary.Load(windows ? "opengl32.dll" : "libGL.so.1");
        var loader = windows ? "wglGetProcAddress" : "glXGetProcAddressARB";
        var ask = (delegate* unmanaged<byte*, void*>)NativeLibrary.GetExport(library, loader);
        // On Windows this needs a current OpenGL context, hence the open window. A call as old as
        // glEnable comes back null there and is then found among the exports.
        var found = ask(name);
        // Windows gives the oldest calls as plain exports only.
        return found == null && NativeLibrary.TryGetExport(library, export, out var old) ? (void*)old : found;
    }
}

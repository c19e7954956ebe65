using System.Numerics;
using System.Text;
using Raylib_cs;

namespace Yunfan.Engine;

/// <summary>Paints a picture on the GPU: all corners go over in one piece, then one call for each batch.</summary>
sealed unsafe class GpuPainter
{
    const int Float = 0x1406, UnsignedByte = 0x1401, Vector4Uniform = 3;

    const string VertexShader = """
        #version 330
        layout(location = 0) in vec2 place;
        layout(location = 1) in vec2 uv;
        layout(location = 2) in vec4 color;
        uniform vec4 view;
        out vec2 at;
        out vec4 tint;
        void main()
        {
            at = uv;
            tint = vec4(color.rgb * color.a, color.a);
            gl_Position = vec4(place * view.xy + view.zw, 0, 1);
        }
        """;

    // Textures hold colours multiplied with alpha: edges stay clean at any size, and light that adds is colour without alpha.
    const string PixelShader = """
        #version 330
        in vec2 at;
        in vec4 tint;
        uniform sampler2D picture;
        uniform vec4 look;    // gray, additive, alpha
        uniform vec4 flash;
        out vec4 result;
        void main()
        {
            vec4 c = texture(picture, at, -0.75) * tint;    // a little sharper than the GPU would choose
            c.rgb = mix(c.rgb, vec3(dot(c.rgb, vec3(0.299, 0.587, 0.114))), look.x);
            c.rgb = mix(c.rgb, flash.rgb * c.a, flash.a);
            result = vec4(c.rgb, c.a * (1 - look.y)) * look.z;
        }
        """;

    readonly GpuTextures textures = new();
    Batches batches = new(), before = new();
    readonly uint shader;
    readonly int viewPlace, lookPlace, flashPlace;
    // The GPU may still read last frame's corners, so each frame writes into the next of three buffers.
    readonly (uint Array, uint Buffer, int Size)[] buffers = new (uint, uint, int)[3];
    readonly uint triangles;
    int frame;

    public GpuPainter()
    {
        fixed (byte* vertex = Encoding.ASCII.GetBytes(VertexShader + "\0"), pixel = Encoding.ASCII.GetBytes(PixelShader + "\0"))
            shader = Rlgl.LoadShaderCode((sbyte*)vertex, (sbyte*)pixel);
        var corners = new ushort[Batches.Stride * 6];
        for (int i = 0; i < corners.Length; i++) corners[i] = (ushort)(i / 6 * 4 + Batches.Triangles[i % 6]);
        fixed (ushort* data = corners) triangles = Rlgl.LoadVertexBufferElement(data, corners.Length * sizeof(ushort), false);
        (viewPlace, lookPlace, flashPlace) = (Place("view"u8), Place("look"u8), Place("flash"u8));

        int Place(ReadOnlySpan<byte> name)
        {
            fixed (byte* p = name) return Rlgl.GetLocationUniform(shader, (sbyte*)p);
        }
    }

    /// <summary>How many batches the last picture took.</summary>
    public int BatchCount => batches.Count;

    public long TextureBytes => textures.Bytes;

    /// <summary>Makes a picture ready to be painted. False when it looks exactly like the last one.</summary>
    public bool Take(Picture picture)
    {
        (batches, before) = (before, batches);
        batches.Fill(picture);
        textures.Prepare(batches);
        return !batches.LooksLike(before);
    }

    /// <summary>Paints the picture taken last into the screen's part of the window, whose lower left corner is given.</summary>
    public void Paint(int left, int bottom)
    {
        Clear();
        if (batches.Count == 0) return;
        Rlgl.Viewport(left, bottom, Screen.Width, Screen.Height);
        Rlgl.DisableDepthTest();
        Rlgl.DisableBackfaceCulling();
        Rlgl.SetBlendMode(BlendMode.AlphaPremultiply);
        Rlgl.EnableShader(shader);
        Set(viewPlace, new(2f / Screen.Width, -2f / Screen.Height, -1, 1));
        uint buffer = SendVertices();
        Rlgl.ActiveTextureSlot(0);

        var look = Look.Plain;
        SetLook(look);
        var clip = Clip.None;
        int stride = -1;
        for (int i = 0; i < batches.Count; i++)
        {
            ref readonly var b = ref batches[i];
            if (b.Look != look) SetLook(look = b.Look);
            if (b.Clip != clip) SetClip(clip = b.Clip, left, bottom);
            Rlgl.EnableTexture(textures.NameOf(b.Texture));
            if (b.FirstQuad / Batches.Stride != stride) SetStart(buffer, stride = b.FirstQuad / Batches.Stride);
            Rlgl.DrawVertexArrayElements(b.FirstQuad % Batches.Stride * 6, b.Quads * 6, null);
        }

        Rlgl.DisableScissorTest();
        Rlgl.DisableVertexArray();
        Rlgl.DisableTexture();
        Rlgl.DisableShader();
        Rlgl.SetBlendMode(BlendMode.Alpha);
    }

    public static void Clear()
    {
        Rlgl.ClearColor(Screen.Background.R, Screen.Background.G, Screen.Background.B, 255);
        Rlgl.ClearScreenBuffers();
    }

    /// <summary>What was just painted there.</summary>
    public static Texture ReadBack(int left, int bottom)
    {
        int width = left + Screen.Width, row = Screen.Width * 4;
        var painted = new Texture(Screen.Width, Screen.Height);
        byte* pixels = Rlgl.ReadScreenPixels(width, bottom + Screen.Height);
        for (int y = 0; y < Screen.Height; y++)
            new ReadOnlySpan<byte>(pixels + (y * width + left) * 4, row).CopyTo(painted.Pixels.AsSpan(y * row));
        Raylib.MemFree(pixels);
        return painted;
    }

    uint SendVertices()
    {
        ref var buffer = ref buffers[frame++ % buffers.Length];
        int size = batches.Vertices.Length * sizeof(Vertex);
        if (buffer.Size < size)
        {
            if (buffer.Size > 0)
            {
                Rlgl.UnloadVertexArray(buffer.Array);
                Rlgl.UnloadVertexBuffer(buffer.Buffer);
            }
            buffer.Size = Math.Max(size * 3 / 2, 1 << 18);
            buffer.Array = Rlgl.LoadVertexArray();
            Rlgl.EnableVertexArray(buffer.Array);
            buffer.Buffer = Rlgl.LoadVertexBuffer(null, buffer.Size, true);
            Rlgl.EnableVertexBufferElement(triangles);
        }
        else Rlgl.EnableVertexArray(buffer.Array);
        fixed (Vertex* data = batches.Vertices) Rlgl.UpdateVertexBuffer(buffer.Buffer, data, size, 0);
        return buffer.Buffer;
    }

    // Batches count their corners from the beginning of their stride.
    static void SetStart(uint buffer, int stride)
    {
        Rlgl.EnableVertexBuffer(buffer);
        int start = stride * Batches.Stride * 4 * sizeof(Vertex);
        Attribute(0, 2, Float, false, 0);
        Attribute(1, 2, Float, false, 8);
        Attribute(2, 4, UnsignedByte, true, 16);

        void Attribute(uint index, int numbers, int type, bool normalized, int offset)
        {
            Rlgl.SetVertexAttribute(index, numbers, type, normalized, sizeof(Vertex), start + offset);
            Rlgl.EnableVertexAttribute(index);
        }
    }

    void SetLook(Look m)
    {
        Set(lookPlace, new(m.Gray, m.Additive ? 1 : 0, m.Alpha, 0));
        Set(flashPlace, new Vector4(m.Flash.R, m.Flash.G, m.Flash.B, m.Flash.A) / 255);
    }

    static void Set(int place, Vector4 value) => Rlgl.SetUniform(place, &value, Vector4Uniform, 1);

    static void SetClip(Clip clip, int left, int bottom)
    {
        if (clip == Clip.None)
        {
            Rlgl.DisableScissorTest();
            return;
        }
        Rlgl.EnableScissorTest();
        clip = clip.Cut(new(0, 0, Screen.Width, Screen.Height));
        int x0 = (int)MathF.Round(clip.Left), x1 = (int)MathF.Round(clip.Right), y0 = (int)MathF.Round(clip.Top), y1 = (int)MathF.Round(clip.Bottom);
        Rlgl.Scissor(left + x0, bottom + Screen.Height - y1, Math.Max(0, x1 - x0), Math.Max(0, y1 - y0));
    }

    public void Close()
    {
        textures.Clear();
        foreach (var b in buffers)
            if (b.Size > 0)
            {
                Rlgl.UnloadVertexArray(b.Array);
                Rlgl.UnloadVertexBuffer(b.Buffer);
            }
        Rlgl.UnloadVertexBuffer(triangles);
        Rlgl.UnloadShaderProgram(shader);
    }
}

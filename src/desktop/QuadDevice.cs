/*
 * Turns draw lists into OpenGL calls, for the window or for a render texture. Both ways upload the
 * list's vertices into one shared buffer, then draw its batches in order, each with its own shader
 * and clip; the index buffer is filled once and serves them all. The window's way can take the
 * first batches from the backdrop cache. It also ends the texture cache's frame, so it comes last
 * in a frame. An OpenGL context must be current from the constructor on.
 */
using Raylib_cs;

namespace Hexhold.Desktop;

/// <summary>Draws the engine's lists with OpenGL: one upload a list and one call a batch.</summary>
internal sealed unsafe class QuadDevice
{
    // Indices have 16 bits.
    private const int MostQuadsPerCall = 16_384;
    private const int GlFloat = 0x1406;
    private const int GlUnsignedByte = 0x1401;

    private readonly TextureCache _textures = new();
    private readonly BackdropCache _backdrop = new();
    private readonly ShaderProgram _plain = new(Shaders.Plain);
    private readonly ShaderProgram _effects = new(Shaders.Effects);
    private readonly uint _vertexArray = Rlgl.LoadVertexArray();
    private uint _vertexBuffer;
    private int _bufferBytes;

    public QuadDevice()
    {
        ReadOnlySpan<int> corners = [0, 1, 2, 0, 2, 3];
        // Two triangles of a quad share corners 0 and 2. Index 7 belongs to quad 1 and its corner
        // 1, so it becomes 1 * 4 + 1 = 5. The last quad ends at 16,383 * 4 + 3 = 65,535, the most
        // a ushort holds.
        var indices = new ushort[MostQuadsPerCall * corners.Length];
        for (var i = 0; i < indices.Length; i++)
            indices[i] = (ushort)(i / corners.Length * 4 + corners[i % corners.Length]);
        // The vertex array remembers the index buffer bound while it is enabled, so it has to come
        // first.
        Rlgl.EnableVertexArray(_vertexArray);
        fixed (ushort* data = indices)
            Rlgl.LoadVertexBufferElement(data, indices.Length * sizeof(ushort), false);

        Raylib.SetShaderValue(
            _effects.Shader,
            Raylib.GetShaderLocation(_effects.Shader, "fontRange"),
            Engine.Font.RangeInTexels,
            ShaderUniformDataType.Float
        );
        Rlgl.SetBlendMode(BlendMode.AlphaPremultiply);
        Rlgl.DisableBackfaceCulling();
    }

    public void DrawToWindow(DrawList list, Vector2 windowSize)
    {
        var shown = GameWindow.Letterbox(windowSize);
        // This clear reaches the bars as well, because Draw switches the scissor test off when it
        // ends.
        if (shown.Size != windowSize)
            Clear(Engine.Color.Black);
        Begin(list, shown);
        var backdrop = list.Batches[..list.BackdropBatches];
        if (_backdrop.TryRestore(list, shown))
        {
            // Its textures are still in use: the camera may move at any moment.
            foreach (ref readonly var batch in backdrop)
                Bind(batch.Texture);
        }
        else
        {
            Draw(backdrop, shown, list.Background);
            _backdrop.Offer();
        }
        Draw(list.Batches[list.BackdropBatches..], shown);
        _textures.DropUnused();
    }

    public void DrawInto(RenderTexture target, DrawList list)
    {
        if (target.IsReleased)
            return;
        var whole = new Rect(0, 0, target.Width, target.Height);
        Rlgl.EnableFramebuffer(_textures.FramebufferOf(target));
        Begin(list, whole);
        Draw(list.Batches, whole, list.Background);
        Rlgl.DisableFramebuffer();
    }

    private static void Clear(Engine.Color color)
    {
        var bytes = color.Pack();
        Rlgl.ClearColor((byte)bytes, (byte)(bytes >> 8), (byte)(bytes >> 16), byte.MaxValue);
        Rlgl.ClearScreenBuffers();
    }

    private static void Scissor(Rect clip, Rect viewport)
    {
        // Rounds both edges and subtracts, instead of rounding the size: two clips that share an
        // edge at 100.4 then meet at pixel 100, without gap or overlap.
        var min = Vector2.Round(viewport.PointAt(clip.Min / Screen.Size));
        var size = Vector2.Round(viewport.PointAt(clip.Max / Screen.Size)) - min;
        Rlgl.Scissor((int)min.X, (int)min.Y, (int)size.X, (int)size.Y);
    }

    /// <summary>
    /// The offsets follow the bytes of Vertex: three floats of position, two of texture coordinates
    /// from 12, four tint bytes from 20 and four effect bytes from 24. A change of that layout must
    /// be made here and in the vertex shader.
    /// </summary>
    private static void PointAtQuad(int quad)
    {
        var start = quad * 4 * sizeof(Vertex);
        Point(0, 3, GlFloat, start);
        Point(1, 2, GlFloat, start + 12);
        Point(2, 4, GlUnsignedByte, start + 20);
        Point(3, 4, GlUnsignedByte, start + 24);

        static void Point(uint attribute, int count, int type, int offset)
        {
            // Bytes are normalised, so 255 reaches the shader as 1.0.
            Rlgl.SetVertexAttribute(attribute, count, type, type == GlUnsignedByte, sizeof(Vertex), offset);
            Rlgl.EnableVertexAttribute(attribute);
        }
    }

    private void Begin(DrawList list, Rect viewport)
    {
        Rlgl.Viewport((int)viewport.X, (int)viewport.Y, (int)viewport.Width, (int)viewport.Height);
        Upload(list.Vertices);
    }

    private void Draw(ReadOnlySpan<DrawBatch> batches, Rect viewport, Engine.Color? background = null)
    {
        Rlgl.EnableScissorTest();
        if (background is { } color)
        {
            // Clearing obeys the scissor but not the viewport, so this keeps the background off
            // the bars.
            Scissor(Screen.Rect, viewport);
            Clear(color);
        }
        foreach (ref readonly var batch in batches)
        {
            Bind(batch.Texture);
            (batch.HasEffects ? _effects : _plain).Use(batch.ViewProjection);
            Scissor(batch.Clip, viewport);
            // Each call starts again at index 0, so the vertex pointers move instead. Of 20,000
            // quads the first call draws 16,384 and the second 3,616, with 21,696 indices.
            for (var done = 0; done < batch.QuadCount; done += MostQuadsPerCall)
            {
                PointAtQuad(batch.FirstQuad + done);
                Rlgl.DrawVertexArrayElements(0, Math.Min(batch.QuadCount - done, MostQuadsPerCall) * 6, null);
            }
        }
        Rlgl.DisableScissorTest();
    }

    private void Bind(Texture? texture)
    {
        if (texture is not null)
            Rlgl.EnableTexture(_textures.IdOf(texture));
    }

    private void Upload(ReadOnlySpan<Vertex> vertices)
    {
        var bytes = vertices.Length * sizeof(Vertex);
        Rlgl.EnableVertexArray(_vertexArray);
        if (bytes > _bufferBytes)
        {
            // Before the first upload this is buffer 0, which OpenGL ignores. Doubling the size
            // spares slowly growing lists a new buffer each time.
            Rlgl.UnloadVertexBuffer(_vertexBuffer);
            _vertexBuffer = Rlgl.LoadVertexBuffer(null, _bufferBytes = bytes * 2, true);
        }
        if (bytes == 0)
            return;
        fixed (Vertex* data = vertices)
            Rlgl.UpdateVertexBuffer(_vertexBuffer, data, bytes, 0);
    }

    private sealed class ShaderProgram
    {
        private readonly int _viewProjection;

        public ShaderProgram(string fragment)
        {
            Shader = Raylib.LoadShaderFromMemory(Shaders.Vertex, fragment);
            _viewProjection = Raylib.GetShaderLocation(Shader, "viewProjection");
        }

        public Shader Shader { get; }

        // The framework multiplies rows by matrices, the shader matrices by columns.
        public void Use(in Matrix4x4 viewProjection)
        {
            Rlgl.EnableShader(Shader.Id);
            Rlgl.SetUniformMatrix(_viewProjection, Matrix4x4.Transpose(viewProjection));
        }
    }
}

/*
 * Packs camera pictures into one texture, laid out as a grid of equal blocks. Init must come
 * first, as it sets the block sizes and creates the texture. A picture is then rendered at block
 * size and copied to the place OriginOf gives for its number, and GetSprite finds it again by the
 * same number. Subclasses announce finished models through Emit.
 */
namespace Hexhold.App;

/// <summary>Takes numbered pictures with a camera into the blocks of one texture, and serves them as sprites.</summary>
public class CameraTextureMaker<TModel> : Component
{
    private const int BytesPerPixel = 4;

    internal Camera renderCamera = null!;

    private readonly Signal<TModel> _textureEmitter = new();
    private readonly List<TModel> _emitted = [];
    private int _widthBlock;
    private int _heightBlock;
    private int _blockCountX;
    private int _blockCountY;

    public PixelTexture mainTexture { get; private set; } = null!;

    /// <summary>The models whose picture is ready, beginning with all those from before the subscription.</summary>
    public Observable<TModel> OnTextureLoad =>
        Observable.Defer(() => _emitted.ToArray().ToObservable().Concat(_textureEmitter));

    /// <summary>Draws what a camera sees into a texture. From then on the camera draws only on demand.</summary>
    public static PixelTexture RTImage(Camera camera, PixelTexture targetTexture)
    {
        camera.Enabled = false;
        Graphics.DrawNow(camera, targetTexture);
        return targetTexture;
    }

    public void Init(int widthBlock, int heightBlock, int blocksCountX, int blocksCountY, Camera? camera = null)
    {
        (_widthBlock, _heightBlock, _blockCountX, _blockCountY) = (widthBlock, heightBlock, blocksCountX, blocksCountY);
        // Passing no camera keeps the one already in renderCamera.
        renderCamera = camera ?? renderCamera;
        mainTexture = new PixelTexture(_widthBlock * _blockCountX, _heightBlock * _blockCountY);
    }

    public void RenderImageAndAddToTexture(int number)
    {
        var picture = RTImage(renderCamera, new PixelTexture(_widthBlock, _heightBlock));
        var (x, y) = OriginOf(number);
        var rowBytes = _widthBlock * BytesPerPixel;
        // Copies row by row, because the rows of a block are not adjacent in the wider texture.
        // With 64 by 64 blocks, 4 across, row 2 of block 5 (x 64, y 64) starts at byte (66 * 256 +
        // 64) * 4 = 67840.
        for (var row = 0; row < _heightBlock; row++)
            picture
                .Pixels.AsSpan(row * rowBytes, rowBytes)
                .CopyTo(mainTexture.Pixels.AsSpan(((y + row) * mainTexture.Width + x) * BytesPerPixel));
        mainTexture.Apply();
    }

    public Sprite GetSprite(int number)
    {
        var (x, y) = OriginOf(number);
        var (size, whole) = (
            new Vector2(_widthBlock, _heightBlock),
            new Vector2(mainTexture.Width, mainTexture.Height)
        );
        // The frame is in pixels and centred on zero, while Uv is a fraction of the whole texture.
        var frame = new Rect(-size / 2, size);
        return new Sprite
        {
            Name = $"{Name} {number}",
            Texture = mainTexture,
            Frame = frame,
            Painted = frame,
            Uv = new Rect(new Vector2(x, y) / whole, size / whole),
        };
    }

    protected void Emit(TModel model)
    {
        // Recorded before it is sent, so a subscriber that arrives during OnNext finds the model
        // in its replay.
        _emitted.Add(model);
        _textureEmitter.OnNext(model);
    }

    protected override void OnDestroy() => mainTexture?.Release();

    /// <summary>
    /// Numbers count from zero along a row, then go on to the next: with 4 blocks of 64 pixels
    /// across, number 6 gives x = 2 * 64 and y = 1 * 64.
    /// </summary>
    private (int X, int Y) OriginOf(int number) =>
        (number % _blockCountX * _widthBlock, number / _blockCountX * _heightBlock);
}

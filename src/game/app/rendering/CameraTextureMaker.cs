namespace Hexhold.App;

/// <summary>Takes numbered pictures with a camera, and serves them as sprites.</summary>
public class CameraTextureMaker<TModel> : Component
{
    private readonly Signal<TModel> _textureEmitter = new();
    private readonly List<TModel> _emitted = [];
    private readonly Dictionary<int, RenderTexture> _pictures = [];
    private Camera renderCamera = null!;

    /// <summary>The models whose picture is ready, beginning with all those from before the subscription.</summary>
    public Observable<TModel> OnTextureLoad =>
        Observable.Defer(() => _emitted.ToArray().ToObservable().Concat(_textureEmitter));

    /// <summary>Takes over a camera, which from now on draws only on demand.</summary>
    public void Init(Camera camera)
    {
        renderCamera = camera;
        camera.Enabled = false;
    }

    public void RenderImageAndAddToTexture(int number)
    {
        _pictures.GetValueOrDefault(number)?.Release();
        _pictures[number] = Graphics.Capture([renderCamera], blurPasses: 0);
    }

    public Sprite GetSprite(int number) => Sprite.FromTexture(_pictures[number]);

    protected void Emit(TModel model)
    {
        _emitted.Add(model);
        _textureEmitter.OnNext(model);
    }

    protected override void OnDestroy() => _pictures.Values.ForEach(picture => picture.Release());
}

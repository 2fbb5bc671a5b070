namespace Hexhold.WorldMap;

/// <summary>The ghost of a building on the hex proposed for it, on green where it may stand and red where not.</summary>
public sealed partial class AreaBuildBoard : Component
{
    private const float PictureHeight = 5.12f;

    public SpriteRenderer image = null!;
    public SceneObject trueArea = null!;
    public SceneObject failArea = null!;
    private Vector3 _localScale;

    public void SetData(Hex hex, BuildBase buildBase, bool fail)
    {
        if (_localScale == Vector3.Zero)
            _localScale = image.Object.LocalScale;

        var picture = buildBase.levels[0].image!;
        image.Sprite = picture;
        image.Object.LocalScale = _localScale * PictureHeight / picture.WorldSize.Y;
        Object.Position = hex.Position;
        trueArea.SetActive(!fail);
        failArea.SetActive(fail);
    }
}

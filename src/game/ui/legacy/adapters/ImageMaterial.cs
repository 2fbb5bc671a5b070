namespace Hexhold.UI;

/// <summary>The material of an image.</summary>
public sealed class ImageMaterial : MaterialAdapter
{
    /// <summary>Gives the image a copy of its material, so that changes show on this image only.</summary>
    public bool isIndenpendentMaterialInstance;

    private Image? _image;

    public override Material material
    {
        get => Target.Material ?? Target.OwnMaterial();
        set => Target.Material = value;
    }

    private Image Target
    {
        get
        {
            if (_image.IsAlive())
                return _image;
            _image = Object.Require<Image>();
            if (isIndenpendentMaterialInstance)
                _image.OwnMaterial();
            return _image;
        }
    }
}

namespace Hexhold.UI;

/// <summary>
/// Moves the sprites of whole hierarchies onto one material with several textures. Each takes its namesake from a
/// joint atlas, and carries the number of the texture that holds its pixels in its alpha.
/// </summary>
public sealed class MultiTextureMaterialApplicator : Component
{
    internal bool _runWhenEnabled;
    internal SceneObject?[] _hierarchyObjects = [];
    internal Material? _multiTextureMaterial;

    /// <summary>The atlas page whose sprites lie where their namesakes do on the material's textures.</summary>
    internal Texture? _jointTexture;
    internal bool _replaceAnyMaterialAndShader;
    internal List<Material> _replaceableMaterials = [];
    internal List<Shading> _replaceableShaders = [];
    internal IReadOnlyList<string> _textureNames = Material.NumberedTextureNames;

    private List<Texture> _textures = [];
    private List<Sprite> _jointSprites = [];
    private bool _isCompleted;

    /// <summary>How many sprites the last run changed, or would have.</summary>
    public int numValidSprites { get; private set; }

    /// <summary>What the last run found amiss.</summary>
    public string resultMessage { get; private set; } = "";

    /// <summary>False when it has run before or is not set up.</summary>
    public bool Run()
    {
        if (_isCompleted)
            return false;
        _isCompleted = true;
        return ApplyMaterialToHierarchyObjects(checkOnly: false);
    }

    public bool ApplyMaterialToHierarchyObjects(bool checkOnly)
    {
        numValidSprites = 0;
        resultMessage = SetUp() ?? "";
        if (resultMessage != "")
        {
            Log.Error($"{nameof(MultiTextureMaterialApplicator)}: {resultMessage}");
            return false;
        }
        foreach (var root in _hierarchyObjects)
        {
            if (!root.IsAlive())
                resultMessage += "Missing hierarchy object.\n";
            else if (root.GetAllInChildren<SpriteRenderer>(includeInactive: true) is [_, ..] renderers)
                numValidSprites += renderers.Count(renderer => TryApply(renderer, checkOnly));
            else
                resultMessage = $"No SpriteRenderers found in {root.Name}\n";
        }
        return true;
    }

    protected override void OnEnable()
    {
        if (_runWhenEnabled)
            Run();
    }

    /// <summary>Returns what is missing.</summary>
    private string? SetUp()
    {
        if (_hierarchyObjects.Length == 0)
            return "Hierarchy Objects not specified.";
        if (_multiTextureMaterial is not { } material)
            return "Material not specified.";
        _textures = [.. _textureNames.Select(material.GetTexture).OfType<Texture>()];
        if (_textures.Count == 0)
            return "Textures not set in the properties block of material: " + material.Name;
        _jointSprites = [.. Sprites.All.Where(sprite => sprite.Texture == _jointTexture)];
        return _jointSprites.Count == 0 ? "Joint texture is empty" : null;
    }

    private bool TryApply(SpriteRenderer renderer, bool checkOnly)
    {
        // The alpha is needed for the number, so only what is opaque can do without it.
        if (
            renderer.Sprite is not { } sprite
            || !MayReplaceMaterialOf(renderer)
            || _jointSprites.Find(joint => joint.Name == sprite.Name) is not { } namesake
            || _textures.IndexOf(sprite.Texture) is not (>= 0 and var number)
            || renderer.Alpha < Material.AlphaOfTexture(0)
        )
            return false;
        if (!checkOnly)
        {
            renderer.Alpha = Material.AlphaOfTexture(number);
            renderer.Material = _multiTextureMaterial;
            renderer.Sprite = namesake;
        }
        return true;
    }

    private bool MayReplaceMaterialOf(SpriteRenderer renderer) =>
        _replaceAnyMaterialAndShader
        || _replaceableShaders.Contains(renderer.Shading)
        || (renderer.Material is { } material && _replaceableMaterials.Contains(material));
}

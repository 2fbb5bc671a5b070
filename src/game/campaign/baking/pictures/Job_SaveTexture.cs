/*
 * Encodes the picture as PNG, writes it to the output folder under the texture's name and stores
 * the path in a variable for later jobs.
 */
namespace Hexhold.CampaignMapBaking;

/// <summary>Writes a picture to a PNG file of its name, to look at a bake's steps.</summary>
public sealed class Job_SaveTexture : AbstractJob
{
    internal Var_Texture2D _sourceTexture2D = null!;
    internal bool _releaseSourceTexture;
    internal Var_string _outputFolderPath = null!;
    internal Var_string _savedTextureFilePath = null!;

    protected override void Init()
    {
        CheckMissing(_sourceTexture2D, "SourceTexture2D");
        CheckMissing(_outputFolderPath, "OutputFolderPath");
        CheckMissing(_savedTextureFilePath, "SavedTextureFilePath");
    }

    protected override void Do()
    {
        // Does nothing if the folder exists; without the folder, writing the file would fail.
        Directory.CreateDirectory(_outputFolderPath.Value);
        var path = Path.Combine(_outputFolderPath.Value, _sourceTexture2D.Value.Name + ".png");
        // Replaces a file of the same path, so of two pictures with one name only the later stays.
        File.WriteAllBytes(path, PngEncoder.Encode(_sourceTexture2D.Value));
        _savedTextureFilePath.Value = path;
        if (_releaseSourceTexture)
            _sourceTexture2D.Clear();
    }
}

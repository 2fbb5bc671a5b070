namespace Hexhold.Sound;

/// <summary>A source of sounds. The baker finds every class that implements this.</summary>
internal interface IComposer
{
    IEnumerable<SoundRecipe> Sounds();
}

namespace Hexhold.Sound;

/// <summary>One sound to bake.</summary>
internal sealed record SoundRecipe(string Name, SoundKind Kind, Func<Wave> Make);

namespace Hexhold.Shopping;

/// <summary>One house advertisement: its picture and where it leads.</summary>
public sealed record LocalAdData(Sprite sprite, string urlAndroid, string urlIOS, AdContentIds contentId);

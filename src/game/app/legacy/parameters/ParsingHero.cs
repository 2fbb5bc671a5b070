namespace Hexhold.Obsolete36.Parameters;

/// <summary>The comma-separated table from which heroes were imported.</summary>
public sealed record ParsingHero(string fileDataCVS);

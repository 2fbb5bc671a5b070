namespace Hexhold.Obsolete36.Parameters;

/// <summary>The comma-separated table from which warriors were imported.</summary>
public sealed record ParsingUnits(string fileDataCVS);

namespace Hexhold.Obsolete36.Parameters;

/// <summary>The comma-separated table from which items were imported.</summary>
public sealed record ParsingItems(string fileDataCVS);

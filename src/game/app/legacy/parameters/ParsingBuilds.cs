namespace Hexhold.Obsolete36.Parameters;

/// <summary>The comma-separated tables from which buildings were imported.</summary>
public sealed record ParsingBuilds(string fileDataCVS, string townSummaryDataCVS);

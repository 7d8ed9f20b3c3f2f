namespace Solvane.Quorin.Features.Audio;

/// <summary>A list of cue sheets with notes on their cues, for tools that show them.</summary>
public static class AudioReferences
{
    private static readonly List<AcbInfo> sheets = [];

    public static List<AcbInfo> GetAcbInfos() => sheets;

    /// <summary>From the first sheet that has the cue.</summary>
    public static CueInfo? GetCueInfo(string cueName) =>
        sheets.Select(sheet => sheet.CueList.GetValueOrDefault(cueName)).FirstOrDefault(static cue => cue is not null);
}

public sealed record AcbInfo(string Name, Dictionary<string, CueInfo> CueList);

public sealed record CueInfo(string Name, string Comment);

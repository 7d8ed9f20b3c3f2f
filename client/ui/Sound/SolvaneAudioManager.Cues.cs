using System.Collections;

namespace Solvane.Quorin.Features.Audio;

public sealed partial class SolvaneAudioManager
{
    /// <summary>Sheets whose names begin so are there from the start; screens ask for the others when they need them.</summary>
    private static readonly string[] commonPrefixes =
        [SolvaneAudioPrefix.Bgm, SolvaneAudioPrefix.Jingle, SolvaneAudioPrefix.Se, SolvaneAudioPrefix.Voice];

    private static readonly string[] builtinAssets = ["Bgm_Builtin", "SE_Builtin", "Voice_Builtin"];

    private readonly Dictionary<string, CueInfo> cues = [];

    /// <summary>Makes the cues of a sheet known. The first sheet with a name keeps it, and the others are refused.</summary>
    public static void AddCueInfo(string cueSheetName)
    {
        var hasDuplicate = false;
        foreach (var cue in SoundEngine.Current.FindSheet(cueSheetName)?.Cues ?? [])
        {
            if (!Live.cues.TryAdd(cue.Name, new(cue.Name, cueSheetName)))
            {
                hasDuplicate = true;
                logger.ErrorFormat("キー [{0}] が重複登録されようとしました。データに不備が無いか確認をして下さい。", cue.Name);
            }
        }

        if (hasDuplicate)
        {
            throw new ArgumentException("An element with the same key already exists in the dictionary.");
        }
    }

    public static void RemoveCueInfo(string cueSheetName)
    {
        foreach (var (name, _) in Live.cues.Where(cue => cue.Value.AcbName == cueSheetName))
        {
            Live.cues.Remove(name);
        }
    }

    public static CueInfo? GetCueInfo(string cueName) => Live.cues.GetValueOrDefault(cueName);

    /// <summary>Makes the fetched sheets known that every screen may need. One that can't be used is reported, and the others are there.</summary>
    public static IEnumerator RegisterAssetsYield(CancellationToken token)
    {
        foreach (var name in AudioAssetManager.GetAssetFileList().Where(IsCommonSheet).Select(Path.GetFileNameWithoutExtension))
        {
            if (SoundEngine.Current.FindSheet(name!) is null && FindSheetFile(name!) is { } path)
            {
                TryAddSheet(name!, path);
            }
        }

        yield break;
    }

    /// <summary>Forgets all sheets but the built-in ones.</summary>
    public static void CleanupAssets()
    {
        foreach (var name in Live.cues.Values.Select(cue => cue.AcbName).Distinct().Except(builtinAssets).ToArray())
        {
            RemoveSheet(name);
        }
    }

    internal static void AddSheet(string name, string text)
    {
        SoundEngine.Current.AddSheet(SoundSheet.Read(name, text));
        AddCueInfo(name);
    }

    internal static void RemoveSheet(string name)
    {
        RemoveCueInfo(name);
        SoundEngine.Current.RemoveSheet(name);
    }

    /// <summary>A sheet that was fetched, or else one that ships with the game.</summary>
    internal static string? FindSheetFile(string name) => AudioAssetManager.IsManagedAsset(name + SolvaneAudioPrefix.SheetEnding)
        ? AudioAssetManager.GetAssetPath(name + SolvaneAudioPrefix.SheetEnding)
        : Resources.Folder.Find("Sounds/" + name, ".tsv")?.FullPath;

    private static void TryAddSheet(string name, string path)
    {
        try
        {
            AddSheet(name, File.ReadAllText(path));
        }
        catch (Exception fault) when (fault is IOException or FormatException or ArgumentException)
        {
            logger.Exception(fault);
        }
    }

    private static bool IsCommonSheet(string fileName) => fileName.EndsWith(SolvaneAudioPrefix.SheetEnding, StringComparison.OrdinalIgnoreCase)
        && !AssetManager.IsBuiltinAsset(fileName)
        && commonPrefixes.Any(prefix => fileName.StartsWith(prefix, StringComparison.Ordinal));

    private static void RegisterBuiltinSheets()
    {
        foreach (var name in builtinAssets)
        {
            if (Resources.Load<SoundSheet>("Sounds/" + name) is { } sheet)
            {
                SoundEngine.Current.AddSheet(sheet);
                AddCueInfo(name);
            }
        }
    }

    /// <summary>Where a cue is found.</summary>
    public sealed record CueInfo(string Name, string AcbName);
}

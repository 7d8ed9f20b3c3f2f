namespace Solvane.Quorin.Features.Audio;

/// <summary>How the names of cue sheets begin, by what is in them.</summary>
public static class SolvaneAudioPrefix
{
    public const string Bgm = "Bgm";
    public const string Jingle = "Jingle";
    public const string Se = "SE_";
    public const string BattleBossSe = "BattleBossSe_";
    public const string BattleSummonSe = "BattleSummonSe_";
    public const string CharacterSe = "CharacterSe_";
    public const string EventSe = "EventSe_";
    public const string Voice = "Voice_";
    public const string BattleVoice = "BattleVoice_";
    public const string ScenarioVoice = "ScenarioVoice_";

    /// <summary>The ending of a sheet that is fetched.</summary>
    internal const string SheetEnding = ".acb";
}

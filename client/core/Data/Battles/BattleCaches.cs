using Solvane.Share.Responses.Battle;
using Solvane.Share.Responses.Skill;

namespace Solvane.Quorin.Data.Battle;

/// <summary>Where the members of a party stand.</summary>
public static class BattlePositionPatternMasterCache
{
    internal static readonly MasterTable<int, BattlePositionPatternResponse> Table =
        new(nameof(BattlePositionPatternMasterCache), data => data.BattlePositionPatternResponses, pattern => pattern.PositionPatternId);

    private static readonly TableDigest<Dictionary<int, Vector2[]>> positions =
        Table.Digest(patterns => patterns.ToDictionary(pattern => pattern.PositionPatternId, pattern => pattern.Positions.Select(PositionToVector2).ToArray()));

    public static IReadOnlyDictionary<int, Vector2[]> ByPositionPattern => positions.Value;

    /// <summary>Rows count in ten-thousandths.</summary>
    public static Vector2 PositionToVector2(Position position) => new(position.X / 10000f, position.Y / 10000f);
}

/// <summary>The timelines that play for the features of system commands. Every row serves a numbered action, the first at least.</summary>
public static class SystemCommandFeatureEffectMasterCache
{
    internal static readonly MasterTable<(int, int, int), SystemCommandFeatureEffectMasterResponse> Table = new(
        nameof(SystemCommandFeatureEffectMasterCache),
        data => data.SystemCommandFeatureEffectMasterResponse,
        effect => (effect.SystemCommandId, effect.FeatureSeq, Math.Max(effect.ActionCount, 1)));

    private static readonly TableIndex<(int, int), SystemCommandFeatureEffectMasterResponse> byFeature = Table.By(effect => (effect.SystemCommandId, effect.FeatureSeq));

    public static ILookup<(int SystemCommandId, int FeatureSeq, int ActionCount), SystemCommandFeatureEffectMasterResponse> BySystemCommandIdAndFeatureSeqAndActionCount => Table.Groups;

    public static ILookup<(int SystemCommandId, int FeatureSeq), SystemCommandFeatureEffectMasterResponse> BySystemCommandIdAndFeatureSeq => byFeature.Groups;
}

/// <summary>What enemies and the field say in the battle that runs; each battle brings its own.</summary>
public static class BattleMessageMasterCache
{
    public static IReadOnlyDictionary<int, BattleMessageMasterResponse> ByMessageId { get; private set; } = new Dictionary<int, BattleMessageMasterResponse>();

    public static void RegisterCache(BattleMessageMasterResponse[] messages) => ByMessageId = messages.ToDictionary(message => message.MessageId);
}

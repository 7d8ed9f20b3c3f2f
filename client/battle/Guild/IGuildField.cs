using Solvane.Quorin.Areas.Battle.Scripts.Message;
using Talmet.Quorin.Asset;

namespace Solvane.Quorin.Areas.Battle.Scripts.Guild;

/// <summary>A battle of a guild, as its views see it: against another guild or against monsters.</summary>
public interface IGuildField
{
    BattleField Field { get; }

    /// <summary>Which of the guild's places this is.</summary>
    GuildBattleFieldType FieldType { get; }

    /// <summary>Runs until the fight begins.</summary>
    Timeout WaitingTime { get; }

    Timeout TimeLimit { get; }

    IReadOnlyReactiveProperty<bool> IsFirstSegment { get; }

    Party<Player> MyParty { get; }

    string GuildName { get; }

    QuorinDynamicAsset<SceneObject> Background { get; }

    /// <summary>The latest deed worth telling, from any of the guild's places.</summary>
    ShoutModel Feed { get; }

    /// <summary>Builds the model, then has the views build themselves. It never fails: see <see cref="BattleField.HasInitializeError"/>.</summary>
    IObservable<Unit> InitializeAsync(GuildBattleObjectReferences objectReferences);

    /// <summary>Applies the state that the battle is in once more.</summary>
    void ReplayState();

    IObservable<Unit> ReloadResurrectionReserveStatus();

    /// <summary>Leaves the battle if the user confirms it.</summary>
    IObservable<Unit> AwayRequest();
}

using Solvane.Quorin.Features.UI.Loadings;

namespace Solvane.Quorin.Areas.Battle.Scripts.Guild.SceneArgs;

/// <summary>Takes the player into the battle that their guild is fighting.</summary>
public sealed class GuildBattleStarter
{
    /// <summary>Gives whether the player is in the battle. There is no field to join yet.</summary>
    public IObservable<bool> StartBattle(LoadingDisplay loading) => Observable.Return(false);

    /// <summary>Has the battle created if it isn't there yet.</summary>
    public IObservable<Unit> CreateGuildBattle() => new SolvaneClient(false).GuildBattle.CreateGuildBattleAsync();
}

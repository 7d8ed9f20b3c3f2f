using Solvane.Quorin.Features.SpineFigure;

namespace Solvane.Quorin.Areas.Battle.Presenters;

/// <summary>A party of players, who can move and speak as one.</summary>
public sealed class PlayerPartyPresenter : PartyPresenter<Player>
{
    [Stored]
    private PlayerPresenter _playerTemplate = null!;

    [Stored]
    private CpuPlayerPresenter _cpuPlayerTemplate = null!;

    /// <summary>Who speaks for the party. Without the host or the one who struck last, anybody alive does.</summary>
    public enum BattleVoiceMode
    {
        Default,
        Host,
        Finish,
    }

    public IEnumerable<PlayerPresenterBase> Players => MemberPresenters.OfType<PlayerPresenterBase>();

    public IEnumerable<PlayerPresenterBase> AlivePlayers => Players.Where(static view => !view.Member.IsDead);

    /// <summary>Of everybody who is there to be seen.</summary>
    public void ActionAll(Action<IPlayerBattleAction> action)
    {
        foreach (var view in AlivePlayers.Where(static view => !view.Member.IsForceHidden.Value))
        {
            action(view.PlayerAction);
        }
    }

    public void DashAll() => ActionAll(static action => action.Dash());

    public void WalkAll() => ActionAll(static action => action.Walk());

    public void PlayVoice(BattleVoiceMode mode, int voiceId)
    {
        var speaker = Players.FirstOrDefault(view => mode switch
        {
            BattleVoiceMode.Host => view.Member.IsHost,
            BattleVoiceMode.Finish => view.Member == view.Member.BattleField.FriendSide.CurrentKiller,
            _ => false,
        });
        (speaker ?? (AlivePlayers.Any() ? AlivePlayers.SampleOne() : null))?.Member.PlayVoice(voiceId, false);
    }

    public bool IsCharacterExist(int id) => Players.Any(view => view.Id == id);

    protected override BattleMemberPresenter<Player> InstantiateMemberCore(Player member) =>
        (member.IsCpuPlayer ? _cpuPlayerTemplate : (PlayerPresenterBase)_playerTemplate).Copy(Transform);
}

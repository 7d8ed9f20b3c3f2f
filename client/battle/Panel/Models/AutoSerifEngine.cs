using Solvane.Quorin.Areas.Battle.Scripts.Skill;

namespace Solvane.Quorin.Areas.Battle.Scripts.Message;

/// <summary>Speaks the lines that a player has written for the turns of a battle.</summary>
public sealed class AutoSerifEngine : IDisposable
{
    public const int HPRateSelfPercent = 20;
    public const float HPRateSelf = HPRateSelfPercent / 100f;

    private readonly CompositeDisposable disposables = [];
    private readonly Subject<BattleAvatarMessage> messages = new();
    private readonly BattleMember member;
    private readonly IReadOnlyDictionary<AutoSerifType, string>? serifTable;
    private bool isStarted;
    private bool hasJoined;

    public AutoSerifEngine(
        BattleMember member,
        IReadOnlyDictionary<AutoSerifType, string>? serifTable,
        IObservable<float> hpRateAsObservable,
        IObservable<DeadStatus> deadAsObservable,
        IObservable<CommandSkill?> waitingSkillAsObservable)
    {
        (this.member, this.serifTable) = (member, serifTable);
        Observable.Merge(
            hpRateAsObservable.Pairwise()
                .Where(static rates => rates is { Previous: > HPRateSelf, Current: > 0 and <= HPRateSelf })
                .Select(static _ => AutoSerifType.HPRateSelf),
            deadAsObservable.Where(static status => !status.Dead.HasFlag(DeadType.ResurrectedIn))
                .Select(static status => status.Dead.IsDead())
                .DistinctUntilChanged()
                .Where(static isDead => isDead)
                .Select(static _ => AutoSerifType.DeadSelf),
            waitingSkillAsObservable.Where(static skill => skill?.CommandSkillType == CommandSkillType.Spectacle)
                .Select(static _ => AutoSerifType.BeginSpectacleSkillWait)).Subscribe(Speak).AddTo(disposables);
    }

    public IObservable<BattleAvatarMessage> MessageObservable => messages;

    public bool IsWorking => isStarted && !disposables.IsDisposed;

    public void StartWork() => isStarted = true;

    /// <summary>The greeting is spoken once at most.</summary>
    public void Join()
    {
        if (IsWorking && !hasJoined)
        {
            hasJoined = true;
            Speak(AutoSerifType.JoinBattle);
        }
    }

    public void DiscardJoin() => hasJoined = true;

    public void KillOpponent(int killerMemberId) => Speak(AutoSerifType.KillOpponent);

    public void HealSelfFromOther(int executorMemberId) => Speak(AutoSerifType.HealSelfFromOther);

    /// <summary>The last line; the fallen keep silent.</summary>
    public void Win()
    {
        if (!member.DeadStatus.Value.Dead.IsDead())
        {
            Speak(AutoSerifType.WinBattle);
        }

        Dispose();
    }

    public void Dispose()
    {
        messages.OnCompleted();
        disposables.Dispose();
    }

    private void Speak(AutoSerifType type)
    {
        if (IsWorking && serifTable?.GetValueOrDefault(type) is { Length: > 0 } line)
        {
            messages.OnNext(new(BattleAvatarMessageType.AutoSerif, new() { Text = line }, type));
        }
    }
}

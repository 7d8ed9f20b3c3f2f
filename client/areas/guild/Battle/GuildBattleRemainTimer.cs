using Talmet.Core;

namespace Solvane.Quorin.Areas.GuildBattleTournament.Scripts;

/// <summary>Counts down to a guild's next battle, and goes on to say that it has begun. Whoever makes one disposes its subscription.</summary>
public sealed class GuildBattleRemainTimer
{
    public GuildBattleRemainTimer() => HasRemainTime = RemainTime.Select(static text => !string.IsNullOrEmpty(text)).ToReadOnlyReactiveProperty();

    public SerialDisposable Subscription { get; } = new();

    /// <summary>Whether the text is a time.</summary>
    public ReactiveProperty<bool> HasRemainTimePrefix { get; } = new();

    public ReactiveProperty<string?> RemainTime { get; } = new();

    public IReadOnlyReactiveProperty<bool> HasRemainTime { get; }

    /// <param name="battleStartTime">Without one there is nothing to show.</param>
    public void Reset(DateTime? battleStartTime)
    {
        if (battleStartTime is { } start)
        {
            Subscription.Disposable = Observable.EveryChange(static () => SystemClock.Now.ToSecond()).Subscribe(now => Show(start - now));
            return;
        }

        Subscription.Disposable = null;
        RemainTime.Value = "";
    }

    private void Show(TimeSpan span)
    {
        HasRemainTimePrefix.Value = span >= TimeSpan.Zero;
        RemainTime.Value = HasRemainTimePrefix.Value ? Term.GuildBattle.RemainTime.GetTermFormat(span.Hours, span.Minutes, span.Seconds) : Term.GuildBattle.InBattle.GetTerm();
    }
}

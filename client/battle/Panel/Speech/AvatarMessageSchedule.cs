using Solvane.Quorin.Areas.Battle.Scripts.Message;

namespace Solvane.Quorin.Areas.Battle.Presenters.Message;

/// <summary>
/// Decides what a player's bubble shows. What the player writes replaces anything at once. An automatic line waits for another such line,
/// and is dropped while something written is fresh. Each message closes a fixed time after it came, however late it was shown.
/// </summary>
public sealed class AvatarMessageSchedule(Action<BattleAvatarMessage> show, Action close)
{
    private const float Duration = 3;
    private const float PriorDuration = 2;
    private const float AutoSerifPriorDuration = 0.5f;

    private readonly Queue<QueuingMessage> received = new();
    private readonly Queue<QueuingMessage> cached = new();
    private QueuingMessage? current;

    /// <summary>Until then the current message keeps automatic lines out.</summary>
    private double holdEnd;

    private bool isHeld;

    public void Receive(BattleAvatarMessage message, double now)
    {
        if (message.Message.Length > 0)
        {
            received.Enqueue(new(message, now + Duration));
        }
    }

    public void Step(double now)
    {
        while (received.TryDequeue(out var next))
        {
            if (!next.IsAuto || now >= holdEnd || (next.IsWin && current is { IsAuto: true }))
            {
                Play(next, now);
            }
            else if (current is { IsAuto: true } && !IsCached(next.Message))
            {
                cached.Enqueue(next);
            }
        }

        if (isHeld && now >= holdEnd)
        {
            isHeld = false;
            ReleaseCached(now);
        }

        if (!isHeld && now >= current?.ExpireTime)
        {
            current = null;
            close();
        }
    }

    private bool IsCached(BattleAvatarMessage message) => cached.Any(other => other.Message.AutoSerifType == message.AutoSerifType);

    private void Play(QueuingMessage next, double now)
    {
        if (!next.IsAuto || next.IsWin)
        {
            received.Clear();
        }

        (current, isHeld, holdEnd) = (next, true, now + (next.IsAuto ? AutoSerifPriorDuration : PriorDuration));
        show(next.Message);
    }

    private void ReleaseCached(double now)
    {
        while (cached.TryDequeue(out var next))
        {
            if (next.ExpireTime > now)
            {
                received.Enqueue(next);
                return;
            }
        }
    }

    private sealed record QueuingMessage(BattleAvatarMessage Message, double ExpireTime)
    {
        public bool IsAuto => Message.SerifType == BattleAvatarMessageType.AutoSerif;

        public bool IsWin => Message.AutoSerifType == AutoSerifType.WinBattle;
    }
}

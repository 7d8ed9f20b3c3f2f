/*
 * Feeds a player's messages into an AvatarMessageSchedule and steps it on each update; the
 * schedule calls back Play and Close when a bubble has to change. The two bubbles share one place:
 * Take hides the other before a new one opens, and open remembers which is out. A stamp's picture
 * loads first, so the bubble before it stays until the picture is there.
 */
using Solvane.Quorin.Areas.Battle.Scripts.Message;
using Solvane.Quorin.Data.General;

namespace Solvane.Quorin.Areas.Battle.Presenters.Message;

/// <summary>The bubbles of a player: one for words, one for stamps.</summary>
public sealed class BattleAvatarMessagePresenter : SolvanePresenterBase<BattleAvatarMessenger>
{
    private readonly SerialDisposable stampLoading = new();

    private AvatarMessageSchedule? schedule;
    private SpeechBubble? open;

    [Stored]
    private SpeechBubble _serif = null!;

    [Stored]
    private SpeechBubble _stamp = null!;

    public override void Initialize(BattleAvatarMessenger messenger, SceneSharedParameters sceneShared)
    {
        stampLoading.AddTo(LifetimeDisposables);
        schedule = new(Play, Close);
        messenger.Message.Subscribe(message => schedule.Receive(message, Time.Now)).AddTo(LifetimeDisposables);
    }

    protected override void OnUpdate() => schedule?.Step(Time.Now);

    /// <summary>A stamp that isn't known shows nothing.</summary>
    private void Play(BattleAvatarMessage message)
    {
        // A picture still loading belongs to an older message and would cover this one if it came
        // later.
        stampLoading.Disposable = null;
        if (message.SerifType != BattleAvatarMessageType.Stamp)
        {
            Take(_serif).Open(message.Message);
        }
        else if (int.TryParse(message.Message, out var id) && StampMasterCache.ByStampId.TryGetValue(id, out var stamp))
        {
            stampLoading.Disposable = stamp.StampImage.LoadSpriteAsync().Subscribe(picture => Take(_stamp).Open(picture));
        }
    }

    private SpeechBubble Take(SpeechBubble bubble)
    {
        if (open != bubble)
        {
            open?.Hide();
        }

        Transform.SetAsLastSibling();
        return open = bubble;
    }

    private void Close()
    {
        // Otherwise a picture that loads longer than its message lasts would open after the close.
        stampLoading.Disposable = null;
        open?.Close();
        open = null;
    }
}

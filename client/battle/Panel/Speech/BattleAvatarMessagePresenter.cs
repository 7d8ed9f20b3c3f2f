using Solvane.Quorin.Areas.Battle.Scripts.Message;
using Solvane.Quorin.Data.General;

namespace Solvane.Quorin.Areas.Battle.Presenters.Message;

/// <summary>The bubbles of a player: one for words, one for stamps.</summary>
public sealed class BattleAvatarMessagePresenter : SolvanePresenterBase<BattleAvatarMessenger>
{
    private readonly SerialDisposable stampLoading = new();
    private AvatarMessageSchedule? schedule;
    private SpeechBubble? open;
    private string? words;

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

    /// <inheritdoc cref="AvatarMessageSchedule.MakeRoom"/>
    public void MakeRoom() => schedule?.MakeRoom();

    protected override void OnUpdate() => schedule?.Step(Time.Now);

    /// <summary>A stamp that isn't known shows nothing, and nobody repeats by themselves what another one is saying.</summary>
    private void Play(BattleAvatarMessage message)
    {
        stampLoading.Disposable = null;
        if (message.SerifType == BattleAvatarMessageType.AutoSerif && Transform.Parent!.Children.Any(other => other.GetComponent<BattleAvatarMessagePresenter>()?.words == message.Message))
        {
            return;
        }

        words = message.SerifType == BattleAvatarMessageType.Stamp ? null : message.Message;
        if (words is not null)
        {
            Take(_serif).Open(words);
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
        stampLoading.Disposable = null;
        open?.Close();
        (open, words) = (null, null);
    }
}

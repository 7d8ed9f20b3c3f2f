using Solvane.Quorin.Areas.Battle.Scripts.Message;
using Solvane.Quorin.Data.General;

namespace Solvane.Quorin.Areas.Battle.Presenters.Message;

/// <summary>The bubbles of a player: one for words, one for stamps.</summary>
public sealed class BattleAvatarMessagePresenter : SolvanePresenterBase<BattleAvatarMessenger>
{
    private readonly SerialDisposable stampLoading = new();

    /// <summary>Takes the line that can be read off those of the field.</summary>
    private readonly SerialDisposable line = new();
    private AvatarMessageSchedule? schedule;
    private SpeechBubble? open;
    private List<string> presentLines = [];

    [Stored]
    private SpeechBubble _serif = null!;

    [Stored]
    private SpeechBubble _stamp = null!;

    public override void Initialize(BattleAvatarMessenger messenger, SceneSharedParameters sceneShared)
    {
        stampLoading.AddTo(LifetimeDisposables);
        line.AddTo(LifetimeDisposables);
        presentLines = messenger.PresentLines;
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
        if (message.SerifType == BattleAvatarMessageType.AutoSerif && presentLines.Contains(message.Message))
        {
            return;
        }

        line.Disposable = null;
        if (message.SerifType != BattleAvatarMessageType.Stamp)
        {
            presentLines.Add(message.Message);
            line.Disposable = Disposable.Create(() => presentLines.Remove(message.Message));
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
        (stampLoading.Disposable, line.Disposable) = (null, null);
        open?.Close();
        open = null;
    }
}

using Solvane.Quorin.Data.NaviChara;
using Solvane.Quorin.Features.Audio;

namespace Solvane.Quorin.Areas.Shared.Scripts.NaviChara;

/// <summary>What the navigation character has to say on the present screen. Screens set it; the character picks from it.</summary>
public class NaviCharaCamp : DisposableLogicBase
{
    private const int None = -1;

    private int lastWaitMessageId = None;
    private int lastTouchMessageId = None;

    /// <summary>What is being said.</summary>
    public ReactiveProperty<string?> CurrentMessage { get; } = new();

    public NaviCharaCampMessage[] EnterNaviCharaCampMessages { get; private set; } = [];

    /// <summary>Said from time to time.</summary>
    public NaviCharaCampMessage[] WaitNaviCharaCampMessages { get; private set; } = [];

    public NaviCharaCampMessage[] TouchNaviCharaCampMessages { get; private set; } = [];

    /// <summary>Said after the greeting.</summary>
    public NaviCharaCampMessage[] EnterAdditionalNaviCharaCampMessages { get; private set; } = [];

    public VoicePlayer VoicePlayer { get; } = new();

    /// <summary>Told before new messages take the place of the old ones.</summary>
    public Action? OnSetMessages { get; private set; }

    /// <summary>The key of the figure that speaks; setting it changes the figure on screen.</summary>
    public ReactiveProperty<string?> NaviCharacter { get; } = new();

    public ReactiveProperty<string?> NaviCharaName { get; } = new();

    public bool IsLeaved { get; set; } = true;

    /// <summary>Whether the crafter on screen wears the clothes of another.</summary>
    public bool IsNaviCostumeMiss { get; set; }

    /// <summary>Whether there is a greeting also for players who return to a screen. False means no greeting at all, none the usual.</summary>
    public bool? ForceEnterMessage { get; private set; }

    /// <summary>Takes the messages of a screen and those that it adds.</summary>
    public void SetNaviCharaCampMessages(
        NaviCharaCampMessageCategory category, NaviCharaCampMessage[] additionalMessages, bool ignoreIsLeaved, bool? forceEnterMessage)
    {
        if (!ignoreIsLeaved && !IsLeaved)
        {
            return;
        }

        ForceEnterMessage = forceEnterMessage;
        OnSetMessages?.Invoke();
        var messages = NaviCharaCampMessageMasterCache.ByNaviCharaCampMessageCategory[category]
            .Select(static master => new NaviCharaCampMessage(master))
            .Concat(additionalMessages)
            .ToLookup(static message => message.NaviCharaCampMessageType);
        var greets = forceEnterMessage ?? true;
        EnterNaviCharaCampMessages = greets ? [.. messages[NaviCharaCampMessageType.Transition]] : [];
        WaitNaviCharaCampMessages = [.. messages[NaviCharaCampMessageType.Time]];
        TouchNaviCharaCampMessages = [.. messages[NaviCharaCampMessageType.Touch]];
        EnterAdditionalNaviCharaCampMessages = greets ? [.. messages[NaviCharaCampMessageType.AfterTransition]] : [];
    }

    public void OverwriteEnterMessagesByCostumeMiss() => EnterNaviCharaCampMessages = [NaviCharaCampMessage.CreateCostumeMissMessage()];

    public void OverwriteEnterMessagesByCrafterChange() => EnterNaviCharaCampMessages = [NaviCharaCampMessage.CreateCrafterChangeMessage()];

    public NaviCharaCampMessage? SampleEnterAdditionalNaviCharaCampMessage() =>
        EnterAdditionalNaviCharaCampMessages.Where(static message => message.Times > 0).MinBy(static message => message.Priority);

    /// <summary>Never the same twice in a row.</summary>
    public NaviCharaCampMessage? SampleWaitNaviCharaCampMessage() => Sample(WaitNaviCharaCampMessages, ref lastWaitMessageId);

    /// <inheritdoc cref="SampleWaitNaviCharaCampMessage"/>
    public NaviCharaCampMessage? SampleTouchNaviCharaCampMessage() => Sample(TouchNaviCharaCampMessages, ref lastTouchMessageId);

    /// <summary>None if there is no such voice, or a more important one speaks.</summary>
    public SolvaneAudioPlayback? PlayVoice(int voiceId) => voiceId < 1 ? null : VoicePlayer.Play($"nav_{voiceId:000}");

    public void ClearMessages()
    {
        EnterNaviCharaCampMessages = [];
        WaitNaviCharaCampMessages = [];
        TouchNaviCharaCampMessages = [];
        EnterAdditionalNaviCharaCampMessages = [];
    }

    public void ResetLastMessageId() => lastWaitMessageId = lastTouchMessageId = None;

    public void SetOnSetMessages(Action? onSetMessages) => OnSetMessages = onSetMessages;

    /// <summary>One of the most important, of those one that was said least.</summary>
    private static NaviCharaCampMessage? Sample(NaviCharaCampMessage[] messages, ref int lastId)
    {
        var last = lastId;
        var sample = messages.Where(message => message.Times > 0 && message.MessageId != last)
            .GroupBy(static message => (message.Priority, -message.Times))
            .MinBy(static group => group.Key)?
            .SampleOne();
        lastId = sample?.MessageId ?? last;
        return sample;
    }
}

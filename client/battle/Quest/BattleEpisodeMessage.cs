/*
 * Holds one line of an episode and types it out: StartAutoMessage lengthens Message frame by
 * frame, until the text is complete or Skip or MessageEnd cuts the typing short. IsMessageEnd
 * turns true in each of these cases.
 */
using Solvane.Share.Responses.Quest;
using Talmet.Quorin.Reactive;

namespace Solvane.Quorin.Areas.Battle.Scripts.Quest;

/// <summary>A line of an episode, which appears letter by letter.</summary>
public sealed class BattleEpisodeMessage(BattleEpisodeMessageResponse response) : DisposableLogicBase
{
    /// <summary>
    /// Frames for each letter. "abc" shows 1 letter in frames 0 and 1, 2 in frames 2 and 3, 3 in
    /// frames 4 and 5; frame 6 would need a fourth and ends the typing.
    /// </summary>
    public const int MessagePlusFrame = 2;

    private readonly ReactiveProperty<string> message = new("");
    private readonly ReactiveProperty<bool> isMessageEnd = new(false);
    private IDisposable? typing;

    public int Seq => response.Seq;

    public string CharacterName => response.CharacterName;

    public LazyObservable<Sprite?> Icon { get; } = new(() => response.IconAssetSource.LoadSpriteAsync());

    public BattleEpisodeMessageFrameType FrameType => response.FrameType;

    public BattleEpisodeCharacterPositionType PositionType => response.PositionType;

    /// <summary>After so long the next line comes by itself.</summary>
    public int TimeoutSeconds => response.TimeoutSeconds;

    public string FullMessage { get; } = BattleTips.Unescape(response.Message ?? "");

    /// <summary>As much as shows so far.</summary>
    public IReadOnlyReactiveProperty<string> Message => message;

    public IReadOnlyReactiveProperty<bool> IsMessageEnd => isMessageEnd;

    /// <summary>
    /// Starts once: typing keeps its value after the end, so a later call doesn't type the line
    /// again.
    /// </summary>
    public void StartAutoMessage() => typing ??= Observable.EveryStep()
        .Select(static (_, frame) => (frame / MessagePlusFrame) + 1)
        .TakeWhile(length => length <= FullMessage.Length)
        .DistinctUntilChanged()
        .Subscribe(length => message.Value = FullMessage[..length], MessageEnd)
        .AddTo(LifetimeDisposables);

    public void Skip()
    {
        // Typing has to stop first, or the next frame would put the shorter text back.
        MessageEnd();
        message.Value = FullMessage;
    }

    public void MessageEnd()
    {
        typing?.Dispose();
        isMessageEnd.Value = true;
    }
}

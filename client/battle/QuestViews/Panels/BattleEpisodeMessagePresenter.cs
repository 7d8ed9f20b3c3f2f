using Solvane.Quorin.Areas.Battle.Scripts.Quest;
using Solvane.Quorin.Features.UI;

namespace Solvane.Quorin.Areas.Battle.Presenters.Quest;

/// <summary>The line of an episode that is being spoken, beside the face of who speaks it.</summary>
public sealed class BattleEpisodeMessagePresenter : TalmetBehaviour
{
    private const float ArrowDelaySeconds = 0.25f;
    private const float ArrowBounce = 10;

    [Stored]
    private ImagePanel _frame = null!;

    /// <summary>By <see cref="BattleEpisodeMessageFrameType"/>.</summary>
    [Stored]
    private Sprite[] _frameSprites = [];

    /// <summary>Docked to the speaker's side.</summary>
    [Stored]
    private UIElement _portrait = null!;

    [Stored]
    public ImageElement CharacterIcon { get; private set; } = null!;

    [Stored]
    public TextElement CharacterName { get; private set; } = null!;

    [Stored]
    public TextElement Message { get; private set; } = null!;

    [Stored]
    public UIElement WaitInteractionArrow { get; private set; } = null!;

    private CompositeDisposable Line => field ??= new CompositeDisposable().AddTo(LifetimeDisposables);

    public void Type(BattleEpisodeMessage message)
    {
        Line.Clear();
        _frame.Sprite = _frameSprites[(int)message.FrameType];
        DockPanel.SetDock(_portrait, message.PositionType == BattleEpisodeCharacterPositionType.Left ? Dock.Left : Dock.Right);
        CharacterName.Text = message.CharacterName;
        WaitInteractionArrow.ShowInPlace(false);
        message.Icon.SubscribeToImage(CharacterIcon, invalidateMeasureOnChange: true).AddTo(Line);
        message.Message.Select(shown => TypedText.Show(message.FullMessage, shown.Length)).SubscribeToText(Message).AddTo(Line);
        message.IsMessageEnd.WhenTrue().Delay(ArrowDelaySeconds)
            .Do(_ => WaitInteractionArrow.ShowInPlace(true))
            .SelectMany(static _ => Observable.EveryUpdate())
            .Subscribe(_ => WaitInteractionArrow.Transform.GetChild(0).PositionLocal(y: ArrowBounce * (float)Math.Sin(Time.Now * Math.Tau)))
            .AddTo(Line);
        message.StartAutoMessage();
    }
}

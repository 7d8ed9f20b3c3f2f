using Solvane.Quorin.Areas.Camp.Scripts.Common;

namespace Solvane.Quorin.Areas.Camp.Presenters.Common;

/// <summary>Draws a badge. What changes while the player goes from screen to screen shows when they have arrived.</summary>
public sealed class ReactiveBadgePresenter : SolvanePresenterBase<IReadOnlyReactiveProperty<BadgeValue>>
{
    private const int DelayFrames = 10;
    private const int LargestNumber = 99;

    private BadgeValue? waitingValue;

    [Stored]
    public UIElement Badge { get; set; } = null!;

    [Stored]
    public TextElement Value { get; set; } = null!;

    public override void Initialize(IReadOnlyReactiveProperty<BadgeValue> source, SceneSharedParameters sceneShared)
    {
        SetText(BadgeValue.None);
        source
            .Where(badge => (waitingValue = SolvaneSceneBase.OnNavigation.Value ? badge : null) is null)
            .DelayFrames(DelayFrames)
            .Subscribe(SetText)
            .AddTo(LifetimeDisposables);
        SolvaneSceneBase.OnNavigation.Subscribe(isOnNavigation =>
        {
            if (!isOnNavigation && waitingValue is { } badge)
            {
                SetText(badge);
                waitingValue = null;
            }
        }).AddTo(LifetimeDisposables);
    }

    public void SetText(BadgeValue badge)
    {
        if (!IsAlive || !Enum.IsDefined(badge.State))
        {
            return;
        }

        Value.Text = badge.State switch
        {
            BadgeState.ExclamationMark => "!",
            BadgeState.DoubleExclamationMark => "!!",
            _ => badge.Value > LargestNumber ? $"{LargestNumber}+" : $"{badge.Value}",
        };
        Badge.Show(badge is not { State: BadgeState.Value, Value: < 1 });
    }
}

using Solvane.Quorin.Areas.Scenario.Scripts;

namespace Solvane.Quorin.Areas.Scenario.Presenters;

/// <summary>A balloon whose tail points at the speaker while the line is the newest.</summary>
public sealed class MessagesLogItemPresenter : MessagesLogItemPresenterBase
{
    [Stored]
    public ImageElement FukidashiLeftImageElement { get; set; } = null!;

    [Stored]
    public ImageElement FukidashiCenterImageElement { get; set; } = null!;

    [Stored]
    public ImageElement FukidashiRightImageElement { get; set; } = null!;

    public override void Initialize(ScenarioMessageLogItem item)
    {
        base.Initialize(item);
        item.IsCurrent.Subscribe(isCurrent =>
        {
            FukidashiLeftImageElement.Show(isCurrent && item.Position.IsLeft);
            FukidashiCenterImageElement.Show(isCurrent && item.Position.IsCenter);
            FukidashiRightImageElement.Show(isCurrent && item.Position.IsRight);
        }).AddTo(this);
    }
}

/// <summary>A line without a tail, such as the narrator's.</summary>
public sealed class NonDirectedMessagesLogItemPresenter : MessagesLogItemPresenterBase;

using Solvane.Quorin.Features.SolvaneObject;
using Solvane.Quorin.Features.UI;
using Solvane.Quorin.Features.UI.EngineUI;

namespace Solvane.Quorin.Areas.Shared.Presenters;

/// <summary>What there is to win, and for what.</summary>
public class RewardListItemPresenterArgs(string? label, Sprite? labelIcon, ISolvaneObject[] items, bool isAchieved)
{
    public RewardListItemPresenterArgs(string label, ISolvaneObject[] items, bool isAchieved)
        : this(label, null, items, isAchieved)
    {
    }

    public RewardListItemPresenterArgs(Sprite labelIcon, ISolvaneObject[] items, bool isAchieved)
        : this(null, labelIcon, items, isAchieved)
    {
    }

    public string? Label { get; } = label;

    public Sprite? LabelIcon { get; } = labelIcon;

    public ISolvaneObject[] Items { get; } = items;

    public bool IsAchieved { get; } = isAchieved;

    /// <summary>What stands beside a reward's icon.</summary>
    public Func<ISolvaneObject, string> Describe { get; init; } = static item => item.NameWithNumText;
}

/// <summary>A row of a table of rewards. What the player has won already is grey.</summary>
public class RewardListItemPresenter : SolvanePresenterBase<RewardListItemPresenterArgs>
{
    private static readonly Color AchievedColor = new Color32(200, 200, 200, 200);

    [Stored]
    public TextElement? LabelText { get; set; }

    [Stored]
    public ImageElement? LabeIcon { get; set; }

    [Stored]
    public PanelBase ValueParent { get; set; } = null!;

    /// <summary>The template of a reward.</summary>
    [Stored]
    public RewardListItemValuePresenter Value { get; set; } = null!;

    /// <summary>The mark on what the player has won already. Without one, such a row looks like all others.</summary>
    [Stored]
    public UIElement? AchievedIcon { get; set; }

    public override void Initialize(RewardListItemPresenterArgs presenterArgument, SceneSharedParameters sceneShared)
    {
        LabelText.Alive()?.Text = presenterArgument.Label ?? "";
        LabeIcon.Alive()?.Sprite = presenterArgument.LabelIcon;
        LabeIcon.Alive()?.Show(presenterArgument.LabelIcon is not null);
        ValueParent.Clear();
        var values = Array.ConvertAll(presenterArgument.Items, item =>
        {
            var cell = Value.Copy(ValueParent.Transform);
            cell.Initialize(item, sceneShared);
            cell.ValueText.Text = presenterArgument.Describe(item);
            return cell;
        });

        AchievedIcon.Alive()?.Show(presenterArgument.IsAchieved);
        if (AchievedIcon.Alive() is not null && presenterArgument.IsAchieved)
        {
            SceneObject.GetOrAddComponent<GraphicGroup>().SetColor(AchievedColor, true);
            Array.ForEach(values, static cell => cell.SetTextColor(SolvaneColor.UIFontColor.Gray));
        }
    }
}

/// <summary>One of the rewards of a row.</summary>
public class RewardListItemValuePresenter : SolvanePresenterBase<ISolvaneObject>
{
    [Stored]
    public SolvaneObjectIconPresenter Icon { get; set; } = null!;

    [Stored]
    public ObservableLongPointerDownTrigger IconButton { get; set; } = null!;

    [Stored]
    public TextElement ValueText { get; set; } = null!;

    public override void Initialize(ISolvaneObject presenterArgument, SceneSharedParameters sceneShared)
    {
        Icon.Initialize(new ReactiveProperty<ISolvaneObject?>(presenterArgument), sceneShared);
        ValueText.Text = presenterArgument.NameWithNumText;
        IconButton.SubscribeClickOrLongPointerDown(sceneShared.CanUserInput, () => presenterArgument.NavigateToPopupInfo(false)).AddTo(LifetimeDisposables);
    }

    public void SetTextColor(Color color) => ValueText.Source!.Color = color;
}

using Solvane.Quorin.Areas.Quest.Presenters.Selection;
using Solvane.Quorin.Areas.Quest.Scripts;
using Solvane.Quorin.Areas.Quest.Scripts.Detail;
using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Quorin.Features.SolvaneObject;
using Solvane.Quorin.Features.UI;

namespace Solvane.Quorin.Areas.Quest.Presenters.Detail;

public sealed class DropsPresenter : RowListPresenter<ISolvaneObject, DropItemPresenter>;

public sealed class MissionElementsPresenter : RowListPresenter<MissionElement, MissionElementPresenter>;

public sealed class StatusResistancesPresenter : RowListPresenter<StatusResistance, StatusResistancePresenter>;

/// <summary>Something to win. A tap tells what it is.</summary>
public sealed class DropItemPresenter : SolvanePresenterBase<ISolvaneObject>
{
    [Stored]
    public SolvaneObjectIconPresenter Icon { get; set; } = null!;

    [Stored]
    public ObservableLongPointerDownTrigger Trigger { get; set; } = null!;

    public override void Initialize(ISolvaneObject item, SceneSharedParameters sceneShared)
    {
        Icon.Initialize(new ReactiveProperty<ISolvaneObject?>(item), sceneShared);
        Trigger.SubscribeClickOrLongPointerDown(sceneShared.CanUserInput, () => item.NavigateToPopupInfo(isImproperMoreNavigate: true)).AddTo(LifetimeDisposables);
    }
}

/// <summary>A mission with its crown and its reward.</summary>
public sealed class MissionElementPresenter : SolvanePresenterBase<MissionElement>
{
    [Stored]
    public DropItemPresenter Item { get; set; } = null!;

    /// <summary>Dims what has been earned.</summary>
    [Stored]
    public ValueColorTint ItemImageColorTint { get; set; } = null!;

    [Stored]
    public UIElement UnlockedAreaItemImage { get; set; } = null!;

    [Stored]
    public UIElement ItemGetImage { get; set; } = null!;

    [Stored]
    public UIElement HardMissionLabelImage { get; set; } = null!;

    [Stored]
    public TextElement MissionNameText { get; set; } = null!;

    [Stored]
    public TextElement MissionOrderText { get; set; } = null!;

    [Stored]
    public TextElement ItemNameText { get; set; } = null!;

    [Stored]
    public ImageElement CrownImage { get; set; } = null!;

    [Stored]
    public HelpPromptButtonPresenter HelpPromptButtonPresenter { get; set; } = null!;

    public override void Initialize(MissionElement mission, SceneSharedParameters sceneShared)
    {
        var isHard = mission.MissionType == QuestMissionType.Hard;
        (MissionOrderText.Text, MissionNameText.Text, ItemNameText.Text) = ($"{mission.Order}", mission.MissionName, mission.MissionItemName);
        CrownImage.ShowSprite(QuestSprites.Crown(isHard, mission.IsCompleted));
        HardMissionLabelImage.Show(isHard);
        ItemGetImage.Show(mission.IsCompleted);
        ItemImageColorTint.Enable.Value = !mission.IsCompleted;
        UnlockedAreaItemImage.Show(mission.IsUnlockAreaRerward);
        Item.Show(!mission.IsUnlockAreaRerward);
        HelpPromptButtonPresenter.Initialize(isHard ? QuestMissionPresenter.SecretArticleId : mission.IsChainBonus ? QuestMissionPresenter.ChainBonusArticleId : 0, sceneShared);
        if (mission.MissionItem is { } item)
        {
            Item.Initialize(item, sceneShared);
        }
    }
}

/// <summary>The icon of a status effect. Below it stands how well it works, or without that, its name.</summary>
public sealed class StatusResistancePresenter : SolvanePresenterBase<StatusResistance>
{
    [Stored]
    public ImageElement IconImage { get; set; } = null!;

    [Stored]
    public TextElement ParameterText { get; set; } = null!;

    /// <summary>Tells what the effect does.</summary>
    [Stored]
    public TextElement? DescText { get; set; }

    public override void Initialize(StatusResistance status, SceneSharedParameters sceneShared)
    {
        status.StatusIcon.Subscribe(IconImage.ShowSprite).AddTo(LifetimeDisposables);
        DescText?.Text = status.Description;
        ParameterText.Text = status.Parameter switch
        {
            SupportSkillEffectiveParameter.None => status.StatusName,
            SupportSkillEffectiveParameter.Normal => status.ParameterMarkText,
            SupportSkillEffectiveParameter.Effective => status.ParameterMarkText.ToEnclosedInColorTag(SolvaneColor.UIFontColor.Viridian),
            _ => status.ParameterMarkText.ToEnclosedInColorTag(SolvaneColor.UIFontColor.WarningForLight),
        };
    }
}

using Solvane.Quorin.Areas.Accessory.Presenters;
using Solvane.Quorin.Areas.Accessory.Scenes;
using Solvane.Quorin.Areas.Accessory.Scripts;
using Solvane.Quorin.Data.Accessory;
using Solvane.Quorin.Features.SolvaneObject;
using Solvane.Quorin.Features.UI;
using Solvane.Share.Responses.Deck;

namespace Solvane.Quorin.Areas.Deck.Presenters;

/// <summary>One thing that a slot asks for, beside how far the player is with it.</summary>
public sealed class DeckAccessoryUnlockConditionAndProgressPresenter : SolvanePresenterBase<DeckAccessorySlotUnlockConditionResponse>
{
    [Stored]
    public TextElement ConditionText { get; set; } = null!;

    [Stored]
    public TextElement ProgressText { get; set; } = null!;

    /// <summary>The workshop whose level counts, or the mastery.</summary>
    [Stored]
    public ImageElement IconImage { get; set; } = null!;

    [Stored]
    public Sprite JobMasterIconSprite { get; set; } = null!;

    [Stored]
    public Sprite JobFullMasterIconSprite { get; set; } = null!;

    [Stored]
    public UIElement AchievedMark { get; set; } = null!;

    [Stored]
    public AccessorySpriteSelector AccessorySpriteSelector { get; set; } = null!;

    public override void Initialize(DeckAccessorySlotUnlockConditionResponse condition, SceneSharedParameters sceneShared)
    {
        (ConditionText.Text, ProgressText.Text) = condition.ConditionType switch
        {
            AccessorySlotUnlockConditionType.AlreadyUnlocked or AccessorySlotUnlockConditionType.MaterialDelivery => ("", ""),

            // The comma divides the kind of mastery from its count.
            AccessorySlotUnlockConditionType.JobMasterCount => (condition.ConditionDesc.Replace(',', ' '), condition.ProgressDesc.Replace(',', ' ')),
            >= AccessorySlotUnlockConditionType.UserRankReached and <= AccessorySlotUnlockConditionType.FriendMeterMaxCount => (condition.ConditionDesc, condition.ProgressDesc),
            _ => ("條件不明", "條件不明"),
        };
        AchievedMark.ShowInPlace(condition.IsAchieved);
        CraftCategory? workshop = condition is { ConditionType: AccessorySlotUnlockConditionType.CrafterLevelReached, AdditionalParams: [var craft, ..] } ? (CraftCategory)craft : null;
        if (workshop is { } category)
        {
            ProgressText.Text += $"({CrafterMasterCache.ByCraftCategory[(int)category].Name.ToEnclosedInColorTag(SolvaneColor.CrarfterColor.GetColor(category))})";
        }

        var icon = condition switch
        {
            _ when workshop is not null => AccessorySpriteSelector.GetCrafterSprite(workshop.Value),
            { ConditionType: AccessorySlotUnlockConditionType.JobMasterCount, Param1: (int)JobMasterLevel.Mastered } => JobMasterIconSprite,
            { ConditionType: AccessorySlotUnlockConditionType.JobMasterCount } => JobFullMasterIconSprite,
            _ => null,
        };
        IconImage.Show(icon is not null);
        IconImage.Sprite = icon;
    }
}

/// <summary>A material to hand in, above how many of it the player has. A tap tells where to find more.</summary>
public sealed class DeckAccessoryUnlockMaterialElementPresenter : SolvanePresenterBase<(int MaterialId, int Count)>
{
    [Stored]
    public AccessoryItemPicture Icon { get; set; } = null!;

    [Stored]
    public ImageElement Rank { get; set; } = null!;

    [Stored]
    public TextElement HasNum { get; set; } = null!;

    public override void Initialize((int MaterialId, int Count) need, SceneSharedParameters sceneShared)
    {
        var held = ApplicationContext.Current.User.AccessoryMaterialList.GetHasNumByMaterialId(need.MaterialId);
        var material = SolvaneObjectBase.Create(new() { ObjectCategory = ObjectCategory.AccessoryMaterial, ObjectId = need.MaterialId, Num = need.Count });
        Icon.ShowItem(material);
        Rank.Sprite = Icon.SpriteSelector.GetRankSprite(AccessoryItemPicture.GetRank(material));
        HasNum.Text = $"{held}".ToEnclosedInColorTag(held >= need.Count ? SolvaneColor.UIFontColor.Increase : SolvaneColor.UIFontColor.Decrease);
        SceneObject.GetOrAddComponent<ObservableLongPointerDownTrigger>()
            .SubscribeClickOrLongPointerDown(sceneShared.CanUserInput, () => NavigationService.Current.NavigateAsync(new AccessoryMaterialDetailSceneArgs(need.MaterialId), keepCurrentScene: true))
            .AddTo(LifetimeDisposables);
    }
}

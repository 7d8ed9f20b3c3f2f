/*
 * Opens the chests of a battle and then presents what they brought. Fill makes one cell for each
 * treasure and keeps it in a list, which OnOpen needs. OnOpen lets all chests appear, opens the
 * ones that are not gold together, then the gold ones in turn, and goes on to released recipes and
 * characters. Each step waits for the one before it. A cell sets up its chest, icon and tag in
 * Initialize, and its OpenAnimation joins the opening of the chest to the popping up of the
 * content.
 */
using System.Collections;
using Solvane.Quorin.Areas.Battle.Scripts.QuestResult;
using Solvane.Quorin.Areas.Character.Scenes;
using Solvane.Quorin.Areas.Quest.Presenters;
using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Quorin.Features.SolvaneObject;
using Solvane.Share.Responses.Gacha;

namespace Solvane.Quorin.Areas.Battle.Presenters.QuestResult;

/// <summary>The chests of a battle, which open one after another, and whoever and whatever is new in them.</summary>
public sealed class BattleResultRewardsPresenter : BattleResultContentsPresenterBase
{
    private const int LeastColumns = 5;
    private const double SecondsToAppear = 0.5;
    private const double SecondsToAdmire = 0.8;

    private readonly List<BattleResultTreasurePresenter> treasures = [];

    [Stored]
    public PanelBase ItemListRoot { get; set; } = null!;

    [Stored]
    public BattleResultTreasurePresenter TreasureTemplate { get; set; } = null!;

    [Stored]
    public UIElement EmptyNotice { get; set; } = null!;

    public override QuestResultWindowType WindowType => QuestResultWindowType.RewardList;

    /// <summary>Somebody met again who had nothing left to learn from it.</summary>
    public static bool IsLevelMax(CharacterGetResultResponse result) =>
        !result.IsFirstGet && result.BeforeExp == result.AfterExp && result.BeforeRawSkillLevel == result.AfterRawSkillLevel;

    public override IEnumerator OnOpen()
    {
        // The lookup reads BoxType at once, so the cells must have been initialized. A key without
        // chests gives an empty group, so a battle without gold, or with nothing else, needs no
        // special case.
        var byWorth = treasures.ToLookup(static treasure => treasure.Chest.BoxType == QuestBattleRewardBoxType.GoldChest);
        // The chests grow on their own while the fixed wait below runs. That wait is twice as long
        // as the pop of 0.25 seconds, so they are at rest before the first one opens.
        treasures.ForEach(static treasure => treasure.Chest.AppearAsync().Beside(treasure));
        yield return Observable.Timer(SecondsToAppear).ToWait();
        yield return Observable.WhenAll(byWorth[false].Select(static treasure => treasure.OpenAnimation())).ToWait();
        foreach (var treasure in byWorth[true])
        {
            yield return treasure.OpenAnimation().ToWait();
        }

        var user = ApplicationContext.Current.User;
        if (Model.Result.ReleasedRecipeIds is { Length: > 0 } recipes)
        {
            // The recipe list is brought up to date before the scene that shows the new recipes
            // opens from it.
            user.AccessoryRecipeList.UpdateAvailableByReleaseKey(recipes);
            yield return user.AccessoryRecipeList.OpenReleaseRecipeScene(recipes, hasWait: true).ToWait();
        }

        if (Model.Result.CharacterGetResults is { Length: > 0 } got)
        {
            // The first argument holds everybody, the second only those who gained something.
            // Somebody met again with experience 5000 before and after and the same raw skill
            // level is left out of the second; a first meeting never is.
            yield return CharacterGetResults.PresentAsync(got, [.. got.Select(static entry => entry.CharacterGetResult).Where(static result => !IsLevelMax(result))]).ToWait();
        }

        yield return Observable.Timer(SecondsToAdmire).ToWait();
    }

    protected override void Fill()
    {
        // Up to 25 chests keep their full size, as the root of 25 is 5. With 26 the root is
        // rounded up to 6 columns and the scale is 5/6. No chests give a scale of 1, and the
        // maximum keeps the divisor from being zero.
        var scale = LeastColumns / Math.Max(LeastColumns, MathF.Ceiling(MathF.Sqrt(Model.Treasures.Length)));
        EmptyNotice.Show(Model.Treasures.Length == 0);
        ItemListRoot.Refill(TreasureTemplate, Model.Treasures, (cell, treasure) =>
        {
            Shrink(cell.GetComponent<UIElement>()!, scale);
            cell.Initialize(treasure, SceneShared);
            treasures.Add(cell);
        });
    }

    /// <summary>Many chests are smaller, so that all are seen at once. The room around them shrinks too.</summary>
    private static void Shrink(UIElement cell, float scale)
    {
        // Scaling alone would leave the cell's room in the layout as it was, so negative margins
        // take up the difference. A width of 120 at 5/6 gives -10 on each side, which leaves 100.
        // At full size the margins are 0.
        var (x, y) = (cell.Width.Value.Value * (scale - 1) / 2, cell.Height.Value.Value * (scale - 1) / 2);
        (cell.Scale.Value, cell.Margin.Value) = (new(scale, scale), new(x, y, x, y));
    }
}

/// <summary>A chest, and once it is open what was in it. A tap tells what that is.</summary>
public sealed class BattleResultTreasurePresenter : SolvanePresenterBase<QuestResultTreasure>
{
    /// <summary>
    /// The word and the colour, as 0xRRGGBB, of the tag for each category. A category that is not
    /// listed here gets no tag.
    /// </summary>
    private static readonly Dictionary<QuestBattleRewardCategory, (string Word, uint Color)> tags = new()
    {
        [QuestBattleRewardCategory.FirstClear] = ("首次通關", 0xE5453F),
        [QuestBattleRewardCategory.FirstClearSupport] = ("首通支援", 0xE5453F),
        [QuestBattleRewardCategory.Host] = ("出征", 0x3A86E0),
        [QuestBattleRewardCategory.Luck] = ("幸運", 0x3FA650),
        [QuestBattleRewardCategory.BossDrop] = ("頭目", 0x8A4FD6),
        [QuestBattleRewardCategory.ChainOneStar] = ("連鎖★", 0xD98F2E),
        [QuestBattleRewardCategory.ChainTwoStars] = ("連鎖★★", 0xD98F2E),
        [QuestBattleRewardCategory.ChainThreeStars] = ("連鎖★★★", 0xD98F2E),
        [QuestBattleRewardCategory.TreasureHunt] = ("尋寶", 0x2A8F98),
        [QuestBattleRewardCategory.NoContinue] = ("未接關", 0x2A8F98),
        [QuestBattleRewardCategory.QuestClearReward] = ("通關次數", 0xC2303F),
        [QuestBattleRewardCategory.FreeDrop] = ("額外", 0x2A8F98),
        [QuestBattleRewardCategory.GuildAndUnionBonus] = ("公會", 0x5238A8),
    };

    [Stored]
    public TreasureBoxView Chest { get; set; } = null!;

    [Stored]
    public UIElement Content { get; set; } = null!;

    [Stored]
    public SolvaneObjectIconPresenter Icon { get; set; } = null!;

    [Stored]
    public TextElement NumText { get; set; } = null!;

    [Stored]
    public ImagePanel TagImage { get; set; } = null!;

    [Stored]
    public TextElement TagText { get; set; } = null!;

    [Stored]
    public DropBoostEffectIconPresenter BoostIcon { get; set; } = null!;

    [Stored]
    public ObservableLongPointerDownTrigger Trigger { get; set; } = null!;

    public override void Initialize(QuestResultTreasure treasure, SceneSharedParameters sceneShared)
    {
        var item = SolvaneObjectBase.Create(treasure.Item);
        if (item is CharacterObject character)
        {
            // Has to be set before the icon receives the item below.
            character.ShowOwn = true;
        }

        Chest.BoxType = treasure.BoxType;
        Icon.Initialize(new ReactiveProperty<ISolvaneObject?>(item), sceneShared);
        BoostIcon.Initialize(treasure.BoostEffectValue, sceneShared);
        // When nothing is found, tag holds a null word and colour 0. The tag is then hidden, and
        // the next line turns the null into an empty text.
        TagImage.Show(tags.TryGetValue(treasure.RewardCategory, out var tag));
        // Only luck names its owner. The position counts from 0 and the label from 1, so position
        // 0 reads 幸運1.
        TagText.Text = treasure.RewardCategory == QuestBattleRewardCategory.Luck ? $"{tag.Word}{treasure.LuckBonusOwnerPosition + 1}" : tag.Word ?? "";
        NumText.Text = $"{item.Num}";
        // Takes the colour apart byte by byte: 0xE5453F becomes 229, 69 and 63.
        TagImage.GetComponent<Image>()!.Color = new Color32((byte)(tag.Color >> 16), (byte)(tag.Color >> 8), (byte)tag.Color);
        // Accessories get no popup on a tap. For the others the subscription ends with the
        // presenter's lifetime.
        if (item.ObjectCategory != ObjectCategory.Accessory)
        {
            Trigger.SubscribeClickOrLongPointerDown(sceneShared.CanUserInput, () => item.NavigateToPopupInfo(isImproperMoreNavigate: true)).AddTo(LifetimeDisposables);
        }
    }

    /// <summary>
    /// The content starts to pop when the chest gives its value after 0.2 seconds, and this ends
    /// 0.1 seconds later. The pop takes 0.25 seconds, so the next gold chest begins while the last
    /// content is still growing.
    /// </summary>
    public IObservable<Unit> OpenAnimation() => Chest.OpenAsync().Do(_ => Content.PopAsync().Beside(this)).Delay(0.1);
}

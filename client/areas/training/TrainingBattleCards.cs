/*
 * Draws the training battles as cards: a list of groups, and for one chosen group its card above
 * the cards of its battles. Row lists make a presenter for each unit, and the presenters turn the
 * unit's state into texts, marks and buttons. A group's button navigates to its detail, while a
 * battle's button asks first and then starts the battle. Group and battle cards use the same
 * reward list for what there is to win.
 */
using Solvane.Quorin.Areas.Quest.Scripts;
using Solvane.Quorin.Areas.Shared.Scenes;
using Solvane.Quorin.Areas.TrainingBattle.Scripts;
using Solvane.Quorin.Features.Audio;
using Solvane.Quorin.Features.UI.Icons;

namespace Solvane.Quorin.Areas.TrainingBattle.Presenters;

public sealed class TrainingBattleGroupListPresenter : SolvanePresenterBase<TrainingBattleGroupList>
{
    [Stored]
    public TrainingBattleGroupUnitCollectionPresenter TrainingBattleGroupCollectionPresenter { get; set; } = null!;

    public override void Initialize(TrainingBattleGroupList presenterArgument, SceneSharedParameters sceneShared) =>
        TrainingBattleGroupCollectionPresenter.Initialize(presenterArgument.TrainingBattleGroups, sceneShared);
}

public sealed class TrainingBattleGroupUnitCollectionPresenter : RowListPresenter<TrainingBattleGroupUnit, TrainingBattleGroupUnitPresenter>;

/// <summary>A group's card: its banner, what there is to win, and how far the player has come.</summary>
public sealed class TrainingBattleGroupUnitPresenter : SolvanePresenterBase<TrainingBattleGroupUnit>
{
    /// <summary>
    /// Holds the bindings of the group now on the card. Putting new ones in disposes those before
    /// them.
    /// </summary>
    private readonly SerialDisposable bindings = new();

    [Stored]
    public ImageElement BannerImage { get; set; } = null!;

    [Stored]
    public ToggleSprite MissionTitleToggeSprite { get; set; } = null!;

    /// <summary>Marks a group whose battles are all won.</summary>
    [Stored]
    public UIElement Status { get; set; } = null!;

    [Stored]
    public TextElement ClearStatus { get; set; } = null!;

    [Stored]
    public TrainingBattleRewardCollectionPresenter TrainingBattleRewardCollectionPresenter { get; set; } = null!;

    [Stored]
    public Button NavigateGroupDetailButton { get; set; } = null!;

    /// <summary>Can be called again, for another group.</summary>
    public override void Initialize(TrainingBattleGroupUnit presenterArgument, SceneSharedParameters sceneShared)
    {
        var group = presenterArgument;
        TrainingBattleRewardCollectionPresenter.Initialize(group.CompleteRewards, sceneShared);
        // The title's sprite is switched on while something is left to win, the opposite of the
        // Status mark below.
        MissionTitleToggeSprite.Enabled.Value = !group.IsComplete;
        // With 3 of 5 battles won, the term gets 3 and 5 in this order.
        ClearStatus.Text = Term.Quest.ClearSituation.GetTermFormat(group.ClearNum, group.ClearMax);
        Status.Show(group.IsComplete);
        // Ties the holder to the presenter, so that the last group's bindings end with the card.
        bindings.AddTo(LifetimeDisposables);
        // Replaces banner and click together. If the old click stayed, one press would navigate to
        // the former group as well, and a late banner of that group could cover the new one.
        bindings.Disposable = new CompositeDisposable(
            group.BannerSprite.Subscribe(BannerImage.ShowSprite),
            NavigateGroupDetailButton.SubscribeClick(sceneShared.CanUserInput, () =>
            {
                // Played inside the handler, so it sounds at the click and does not wait for the
                // navigation.
                SolvaneAudioPlayer.SE.Play("SE_0000");
                return group.NavigateGroupDetail();
            }));
    }
}

public sealed class TrainingBattleListPresenter : SolvanePresenterBase<IReadOnlyReactiveProperty<TrainingBattleGroupUnit?>>
{
    /// <summary>The card of the group, above its battles.</summary>
    [Stored]
    public TrainingBattleGroupUnitPresenter TrainingBattleGroupPresenter { get; set; } = null!;

    [Stored]
    public TrainingBattleUnitCollectionPresenter TrainingBattleCollectionPresenter { get; set; } = null!;

    /// <summary>
    /// OfType lets no null through, so nothing is drawn until a group is chosen, and a later null
    /// leaves the present cards standing. Each further group runs both Initialize calls again,
    /// which is why the group's card has to bear repeated calls.
    /// </summary>
    public override void Initialize(IReadOnlyReactiveProperty<TrainingBattleGroupUnit?> presenterArgument, SceneSharedParameters sceneShared) => presenterArgument
        .OfType<TrainingBattleGroupUnit>()
        .Subscribe(group =>
        {
            TrainingBattleGroupPresenter.Initialize(group, sceneShared);
            TrainingBattleCollectionPresenter.Initialize(group.TrainingBattles, sceneShared);
        })
        .AddTo(LifetimeDisposables);
}

public sealed class TrainingBattleUnitCollectionPresenter : RowListPresenter<TrainingBattleUnit, TrainingBattleUnitPresenter>
{
    /// <summary>
    /// The card's Initialize reads Index for its number, so it is set here ahead of the base's own
    /// step. A card initialized before that would call itself number 1 wherever it stands.
    /// </summary>
    protected override void OnAfterItemAdd(SceneObject presenter, TrainingBattleUnit model, int index)
    {
        presenter.GetComponent<TrainingBattleUnitPresenter>()!.Index = index;
        base.OnAfterItemAdd(presenter, model, index);
    }
}

/// <summary>The card of one battle, with the button that leads into it.</summary>
public sealed class TrainingBattleUnitPresenter : SolvanePresenterBase<TrainingBattleUnit>
{
    [Stored]
    public TextElement GroupName { get; set; } = null!;

    [Stored]
    public TextElement TrainingBattleName { get; set; } = null!;

    /// <summary>The role that the battle practises.</summary>
    [Stored]
    public RoleIconMiniSetter RoleLimitationElement { get; set; } = null!;

    /// <summary>Marks a battle that has been won.</summary>
    [Stored]
    public UIElement Status { get; set; } = null!;

    [Stored]
    public ToggleSprite MissionTitleToggeSprite { get; set; } = null!;

    [Stored]
    public TrainingBattleRewardCollectionPresenter TrainingBattleRewardCollectionPresenter { get; set; } = null!;

    [Stored]
    public Button TrainingBattleStartButton { get; set; } = null!;

    /// <summary>The place in the list, from 0.</summary>
    public int Index { get; set; }

    public override void Initialize(TrainingBattleUnit presenterArgument, SceneSharedParameters sceneShared)
    {
        var unit = presenterArgument;
        // Index counts from 0 and the shown number from 1, so the third card, with index 2, reads
        // 3.
        GroupName.Text = $"{unit.GroupName} {Term.Quest.TrainingBattleListNo.GetTermFormat($"{Index + 1}")}";
        TrainingBattleName.Text = unit.Name;
        // A battle without a role hides the whole element, because there is no role to show; the
        // setter gets its value either way.
        RoleLimitationElement.SceneObject.GetComponent<UIElement>()!.Show(unit.RoleType != RoleType.None);
        RoleLimitationElement.RoleType = unit.RoleType;
        // Title and mark are opposites here too: the sprite is on until the battle is won, and the
        // mark shows from then on.
        MissionTitleToggeSprite.Enabled.Value = !unit.IsClear;
        Status.Show(unit.IsClear);
        TrainingBattleRewardCollectionPresenter.Initialize(unit.ClearRewards, sceneShared);
        TrainingBattleStartButton.SubscribeClick(sceneShared.CanUserInput, () => Challenge(unit)).AddTo(LifetimeDisposables);
    }

    /// <summary>
    /// Shows the battle's description as the question. A refusal gives a plain Unit, so the click's
    /// sequence completes in the normal way and no battle starts.
    /// </summary>
    private static IObservable<Unit> Challenge(TrainingBattleUnit unit) => NavigationService.Current
        .PopupAsync<bool>(new OkCancelPopUpSceneArgs
        {
            Title = unit.Name,
            Body = unit.Desc,
            OkButtonText = Term.Other.Challenge.GetTerm(),
            CancelButtonText = Term.Shared.Cancel.GetTerm(),
        })
        .SelectMany(isAccepted => isAccepted ? unit.StartTrainingBattle() : Observable.ReturnUnit());
}

public sealed class TrainingBattleRewardCollectionPresenter : RowListPresenter<TrainingBattleReward, TrainingBattleRewardPresenter>;

/// <summary>Something to win, with a mark once the player has it. A long press tells more.</summary>
public sealed class TrainingBattleRewardPresenter : SolvanePresenterBase<TrainingBattleReward>
{
    [Stored]
    public ImageElement IconImage { get; set; } = null!;

    [Stored]
    public UIElement GetImage { get; set; } = null!;

    [Stored]
    public ObservableLongPointerDownTrigger LongPointerDownTrigger { get; set; } = null!;

    [Stored]
    public TextElement NameText { get; set; } = null!;

    public override void Initialize(TrainingBattleReward presenterArgument, SceneSharedParameters sceneShared)
    {
        var item = presenterArgument.SolvaneObject;
        // The icon comes as an observable, so the image is set when it arrives, while the name is
        // there at once.
        item.Icon.Subscribe(IconImage.ShowSprite).AddTo(LifetimeDisposables);
        NameText.Text = item.NameWithNumText;
        // Uses ShowInPlace, where the cards' Status marks use Show.
        GetImage.ShowInPlace(presenterArgument.IsGet);
        LongPointerDownTrigger.SubscribeLongPointerDown(sceneShared.CanUserInput, () => item.NavigateToPopupInfo(false)).AddTo(LifetimeDisposables);
    }
}

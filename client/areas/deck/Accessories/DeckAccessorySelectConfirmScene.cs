using Solvane.Quorin.Areas.Accessory.Presenters;
using Solvane.Quorin.Areas.Deck.Scripts;
using Solvane.Quorin.Areas.Tutorial.Presenters;

namespace Solvane.Quorin.Areas.Deck.Scenes;

using Solvane.Quorin.Areas.Accessory.Scripts;

public sealed class DeckAccessorySelectConfirmSceneArgs(ReactiveProperty<DeckAccessory> deckAccessory, Accessory selectedAccessory, RoleType selectedRoleType, int selectedDeckId)
    : PopupSceneArgsBase(SceneNames.DeckAccessorySelectConfirm)
{
    public ReactiveProperty<DeckAccessory> DeckAccessory => deckAccessory;

    public Accessory SelectedAccessory => selectedAccessory;

    public RoleType SelectedRoleType => selectedRoleType;

    public int SelectedDeckId => selectedDeckId;
}

/// <summary>What a slot holds, above what it is about to hold. The change leads back to the deck.</summary>
public sealed class DeckAccessorySelectConfirmScene : ShowingPopupSceneBase<DeckAccessorySelectConfirmSceneArgs>
{
    [Stored]
    public AccessoryCard AccessoryPopUpBefore { get; set; } = null!;

    [Stored]
    public AccessoryCard AccessoryPopUpAfter { get; set; } = null!;

    [Stored]
    public UIElement AccessoryPopUpBeforeEmpty { get; set; } = null!;

    /// <summary>For what the market would still take.</summary>
    [Stored]
    public UIElement TradeWarning { get; set; } = null!;

    [Stored]
    public Button ChangeButton { get; set; } = null!;

    private ScreenLesson Lesson => field ??= new(this);

    public override void OnReady(NavigationOptions options)
    {
        base.OnReady(options);
        if (ApplicationContext.Current.Tutorial!.IsAccessoryEditTutorial)
        {
            var words = ScreenLesson.Words(Term.Accessory.TutorialAccessoryEditSelectConfirmTitle1, Term.Accessory.TutorialAccessoryEditSelectConfirmBody1);
            Observable.NextFrame().SelectMany(_ => ScreenLesson.Run(Lesson.AskFor(() => ChangeButton, words), Observable.Defer(PretendAsync))).Subscribe().AddTo(LifetimeDisposables);
        }
    }

    protected override void InitializeViews()
    {
        AccessoryPopUpBefore.Initialize(Unit.Default, SceneShared);
        AccessoryPopUpAfter.Initialize(Unit.Default, SceneShared);
        BindClick(ChangeButton, ChangeAsync);
    }

    protected override void Fill(DeckAccessorySelectConfirmSceneArgs args)
    {
        var before = args.DeckAccessory.Value.Accessory;
        AccessoryPopUpBefore.Show(before is not null);
        AccessoryPopUpBeforeEmpty.Show(before is null);
        AccessoryPopUpAfter.ShowAccessory(args.SelectedAccessory);
        TradeWarning.Show(args.SelectedAccessory.CanDeal);
        if (before is not null)
        {
            AccessoryPopUpBefore.ShowAccessory(before);
        }
    }

    private IObservable<Unit> ChangeAsync() => Args.DeckAccessory.Value.SetAccessory(Args.SelectedRoleType, Args.SelectedDeckId, Args.SelectedAccessory.UserAccessoryId).SelectMany(reply =>
    {
        ApplicationContext.Current.User.DeckManager.UpdateDeckByResponse(reply);
        Args.SelectedAccessory.IsUsed = true;
        return DeckQuestions.CloseWithAsync<DeckAccessorySelectSceneArgs>();
    });

    /// <summary>The lesson's accessory isn't the player's yet: only the slot's tile shows it.</summary>
    private IObservable<Unit> PretendAsync()
    {
        var filled = new PlayerDeckAccessory(Args.DeckAccessory.Value);
        filled.UpdateAccessory(Args.SelectedAccessory);
        Args.DeckAccessory.Value = filled;
        return DeckQuestions.CloseWithAsync<DeckAccessorySelectSceneArgs>();
    }
}

using Solvane.Quorin.Areas.Deck.Scripts;
using Solvane.Quorin.Areas.User.Presenters;

namespace Solvane.Quorin.Areas.Deck.Presenters;

public sealed record DeckEditSSPresenterArgs(IReadOnlyReactiveProperty<DeckBase> Deck);

/// <summary>A whole deck at a glance: totals, resistances, members and accessories.</summary>
public sealed class DeckEditSSPresenter : SolvanePresenterBase<DeckEditSSPresenterArgs>
{
    [Stored]
    private DeckTotalsPresenter totals = null!;

    [Stored]
    private UserResistPresenter userResistPresenter = null!;

    [Stored]
    private DeckCharacterThumbnailListPresenter deckCharacterThumbnailListPresenter = null!;

    [Stored]
    public DeckAccessoryGridPresenter AccessoryThumnailRoot { get; set; } = null!;

    public override void Initialize(DeckEditSSPresenterArgs args, SceneSharedParameters sceneShared)
    {
        var display = new ReactiveProperty<CharacterDisplaySwitchType>(CharacterDisplaySwitchType.Character);
        userResistPresenter.Initialize(args.Deck.Value, sceneShared);
        deckCharacterThumbnailListPresenter.Initialize(new(args.Deck, display, CanEdit: false, IsScreenShot: true), sceneShared);
        AccessoryThumnailRoot.Initialize(args.Deck, sceneShared);
        args.Deck.Subscribe(UpdateDeck).AddTo(LifetimeDisposables);
    }

    public void UpdateDeck(DeckBase deck)
    {
        totals.UpdateDeck(deck);
        userResistPresenter.Model.SetValueAndForceNotify(deck);
    }
}

/// <summary>Lets the player choose what the card shows before its picture is taken.</summary>
public sealed class DeckEditSSPopupPresenter : SolvanePresenterBase<Unit>
{
    private const int LongestComment = 31;

    [Stored]
    private InputField appealCommentInputField = null!;

    [Stored]
    private Button appealCommentEditButton = null!;

    [Stored]
    private TextElement appealCommentText = null!;

    [Stored]
    private Toggle jobMasterCheck = null!;

    [Stored]
    private Toggle colosseumRankCheck = null!;

    [Stored]
    private UIElement jobMasterPanel = null!;

    [Stored]
    private UIElement colosseumRankPanel = null!;

    [Stored]
    public Button CancelButton { get; set; } = null!;

    [Stored]
    public Button OkButton { get; set; } = null!;

    public override void Initialize(Unit argument, SceneSharedParameters sceneShared)
    {
        appealCommentInputField.CharacterLimit = LongestComment;
        appealCommentInputField.OnEndEditAsObservable().Subscribe(SetComment).AddTo(LifetimeDisposables);
        appealCommentEditButton.SubscribeTap(sceneShared.CanUserInput, appealCommentInputField.Select).AddTo(LifetimeDisposables);
        jobMasterCheck.OnValueChangedAsObservable().SubscribeToShow(jobMasterPanel).AddTo(LifetimeDisposables);
        colosseumRankCheck.OnValueChangedAsObservable().SubscribeToShow(colosseumRankPanel).AddTo(LifetimeDisposables);
    }

    public void SetComment(string comment) => (appealCommentInputField.Text, appealCommentText.Text) = (comment, comment.ToPlainText());
}

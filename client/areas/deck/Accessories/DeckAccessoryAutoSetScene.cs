/*
 * Lets the player choose how a deck's accessory slots are filled automatically. The popup collects
 * a priority and two toggles for sparing SSR and SR accessories, and the submit button runs
 * RecommendConfirm. That spells the choices out in a question, sends them for the deck, reloads
 * the shared deck property and closes the popup.
 */
using Solvane.Quorin.Areas.Deck.Presenters;
using Solvane.Quorin.Areas.Deck.Scripts;
using Solvane.Quorin.Features.UI;

namespace Solvane.Quorin.Areas.Deck.Scenes;

/// <summary>
/// The caller hands over its own reactive property, so whoever watches it learns of the change
/// without a return value.
/// </summary>
public sealed class DeckAccessoryAutoSetSceneArgs(ReactiveProperty<PlayerDeck> selectedDeck) : PopupSceneArgsBase(SceneNames.DeckAccessoryAutoSet)
{
    /// <summary>It holds the changed deck afterwards.</summary>
    public ReactiveProperty<PlayerDeck> SelectedDeck => selectedDeck;
}

/// <summary>Has the server fill a deck's slots. Rare accessories that were never worn can be spared, so that they can still be sold.</summary>
public sealed class DeckAccessoryAutoSetScene : ShowingPopupSceneBase<DeckAccessoryAutoSetSceneArgs>
{
    private readonly ReactiveProperty<DeckAccessoryPriorityCategory> priority = new(DeckAccessoryPriorityCategory.Overall);

    [Stored]
    public Button SubmitRecommend { get; set; } = null!;

    [Stored]
    public Toggle IgnoreSSR { get; set; } = null!;

    [Stored]
    public Toggle IgnoreSR { get; set; } = null!;

    [Stored]
    public TextElement IgnoreSSRText { get; set; } = null!;

    [Stored]
    public TextElement IgnoreSRText { get; set; } = null!;

    /// <summary>
    /// Each step waits for a value from the one before: the deck is edited after the question has
    /// answered, and reloaded after the edit, so the popup closes on the new state.
    /// </summary>
    public IObservable<Unit> RecommendConfirm() => DeckQuestions.AskAsync(Term.Deck.AccessoryAutoSetRecommendTitle, GetConfirmContentText())
        .SelectMany(_ => Args.SelectedDeck.Value.EditRecommendAccessory(priority.Value, IgnoreSSR.IsOn, IgnoreSR.IsOn))
        .Do(_ => Args.SelectedDeck.Reload())
        .SelectMany(static _ => CloseAsync());

    /// <summary>
    /// Reads the choices at the moment of asking, and lists one line for the priority and one for
    /// each rank.
    /// </summary>
    public string GetConfirmContentText()
    {
        // The rank lines appear whether their toggle is on or off; only the word put into them
        // changes, between exclude and include.
        string[] wishes =
        [
            GetPriorityText(priority.Value) + Term.Deck.Priority.GetTerm(),
            GetIgnoreText(Term.Deck.AccessoryRecommendIgnoreSSR, IgnoreSSR.IsOn),
            GetIgnoreText(Term.Deck.AccessoryRecommendIgnoreSR, IgnoreSR.IsOn),
        ];
        var lines = wishes.Select(static wish => $"・{wish}".ToEnclosedInColorTag(SolvaneColor.UIFontColor.Warning));
        return $"{Term.Deck.AccessoryAutoSetConfirmNoticeRecommend.GetTerm()}\n\n{string.Join('\n', lines)}";
    }

    protected override void InitializeViews()
    {
        this.OfferChoice(priority, SceneShared);
        // The labels keep the exclude wording whatever the toggle says, because switching it on is
        // what excludes the rank.
        IgnoreSSRText.Text = GetIgnoreText(Term.Deck.AccessoryRecommendIgnoreSSR, isIgnored: true);
        IgnoreSRText.Text = GetIgnoreText(Term.Deck.AccessoryRecommendIgnoreSR, isIgnored: true);
        BindClick(SubmitRecommend, RecommendConfirm);
    }

    /// <summary>
    /// Puts the choices back to the overall priority with both ranks spared, so settings from an
    /// earlier filling do not carry over.
    /// </summary>
    protected override void Fill(DeckAccessoryAutoSetSceneArgs args) => (priority.Value, IgnoreSSR.IsOn, IgnoreSR.IsOn) = (DeckAccessoryPriorityCategory.Overall, true, true);

    private static string GetIgnoreText(Term.Deck rank, bool isIgnored) =>
        rank.GetTermFormat((isIgnored ? Term.Deck.AccessoryRecommendExclude : Term.Deck.AccessoryRecommendInclude).GetTerm());

    /// <summary>
    /// Overall, and any category without a case of its own, falls to the last arm, which joins two
    /// terms into one label.
    /// </summary>
    private static string GetPriorityText(DeckAccessoryPriorityCategory category) => category switch
    {
        DeckAccessoryPriorityCategory.HP => Term.Shared.StatusHp.GetTerm(),
        DeckAccessoryPriorityCategory.Attack => Term.Shared.StatusAttack.GetTerm(),
        DeckAccessoryPriorityCategory.Luck => Term.Shared.StatusLuck.GetTerm(),
        DeckAccessoryPriorityCategory.Dexterity => Term.Shared.StatusDexterity.GetTerm(),
        DeckAccessoryPriorityCategory.Recovery => Term.Shared.StatusRecovery.GetTerm(),
        _ => Term.Deck.RecommendStatusTotal.GetTerm() + Term.Shared.Parameter.GetTerm(),
    };
}

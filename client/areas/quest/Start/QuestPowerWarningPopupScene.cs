using Solvane.Quorin.Areas.Menu.Scenes;
using Solvane.Quorin.Data.Quest;

namespace Solvane.Quorin.Areas.Quest.Scenes;

public enum QuestPowerWarningPopupSceneResult
{
    Ok,
    Cancel,
    Growing,
}

/// <param name="canGrowable">The player may leave for the growth menu.</param>
public sealed class QuestPowerWarningPopupSceneArgs(bool canGrowable, int recommendPower) : PopupSceneArgsBase(SceneNames.QuestPowerWarningPopup)
{
    public bool CanGrowable => canGrowable;

    public int RecommendPower => recommendPower;
}

/// <summary>Warns a player whose party is too weak for a quest.</summary>
public sealed class QuestPowerWarningPopupScene : ArgumentPopupSceneBase<QuestPowerWarningPopupSceneArgs>
{
    private const int AdvancedPower = 3000;

    [Stored]
    public Button OkButton { get; set; } = null!;

    [Stored]
    public Button CancelButton { get; set; } = null!;

    [Stored]
    public Button GrowButton { get; set; } = null!;

    [Stored]
    public Button HelpButton { get; set; } = null!;

    [Stored]
    public TextElement HelpButtonText { get; set; } = null!;

    [Stored]
    public TextElement CurrentPowerText { get; set; } = null!;

    [Stored]
    public TextElement RecommendPowerText { get; set; } = null!;

    private bool IsAdvanced => Args.RecommendPower >= AdvancedPower;

    /// <summary>Goes on at once if the party is strong enough, else as the player decides.</summary>
    public static IObservable<Unit> ConfirmAsync(IBattleQuestMasterResponse quest, Func<IObservable<Unit>> goOn) => quest.HasEnoughPower()
        ? goOn()
        : NavigationService.Current
            .PopupAsync<QuestPowerWarningPopupSceneResult>(new QuestPowerWarningPopupSceneArgs(canGrowable: true, quest.RecommendedPower ?? quest.WarningPower ?? 0))
            .SelectMany(answer => answer switch
            {
                QuestPowerWarningPopupSceneResult.Ok => goOn(),
                QuestPowerWarningPopupSceneResult.Growing => NavigationService.Current.NavigateAsync(new EquipGrowMenuSceneArgs()),
                _ => Observable.ReturnUnit(),
            });

    protected override void InitializeCore()
    {
        BindClick(OkButton, static () => CloseAsync(QuestPowerWarningPopupSceneResult.Ok));
        BindClick(GrowButton, static () => CloseAsync(QuestPowerWarningPopupSceneResult.Growing));
        RegisterAsDefaultCancelButton(CancelButton, static () => CloseAsync(QuestPowerWarningPopupSceneResult.Cancel));
        BindClick(HelpButton, () =>
            NavigationService.Current.ShowPopupAsync(new HelpPopupSceneArgs(IsAdvanced ? 9996 : 9997, isContactUs: false) { IsArticleOnlyByHelp = true }));
    }

    protected override void Fill(QuestPowerWarningPopupSceneArgs args)
    {
        GrowButton.Show(args.CanGrowable);
        HelpButtonText.Text = Term.Quest.QuestPowerWarningHelp.GetTermFormat((IsAdvanced ? Term.Shared.KanSuji2 : Term.Shared.KanSuji1).GetTerm());
        CurrentPowerText.Text = $"{ApplicationContext.Current.User.DeckManager.CurrentDeck.Value.TotalParameter:#,0}";
        RecommendPowerText.Text = $"{args.RecommendPower:#,0}";
    }
}

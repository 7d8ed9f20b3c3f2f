/*
 * Shows a guild tournament on two tabs, with one tree for the winners' side and three for the
 * losers'. On a new arrival ArriveAsync resets the model, Fill hides the parts and draws the
 * model's trees, and Enter shows either the brackets or the empty notice and picks the tab.
 * Drawing has to follow the reset, because the reset replaces the tree objects. If the guild has a
 * final rank and this isn't a history view, Enter also starts the celebration, which holds back
 * input and the back key until EndCelebrationAsync.
 */
using Solvane.Quorin.Areas.Camp.Scenes;
using Solvane.Quorin.Areas.Camp.Scripts.Common;
using Solvane.Quorin.Areas.GuildBattle.Scenes;
using Solvane.Quorin.Areas.GuildBattleTournament.Scripts;
using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Quorin.Features.Effect;
using Solvane.Quorin.Features.Tournament.Presenters;

namespace Solvane.Quorin.Areas.GuildBattleTournament.Scenes;

/// <summary>The tournament's brackets, winners and losers on a tab each. When all is fought, the guild's place is celebrated.</summary>
public sealed class GuildBattleTournamentTableScene : CampSceneBase
{
    private const int ArticleId = 700055;
    /// <summary>
    /// How long the effect runs before the button that ends it can be tapped.
    /// </summary>
    private const float EffectSeconds = 3;

    private readonly GuildBattleTournamentTable _model = new();

    [Stored]
    public UIElement NextBattleTimePanel { get; set; } = null!;

    [Stored]
    public TextElement NextBattleTimeText { get; set; } = null!;

    [Stored]
    public TournamentTreePresenter FirstTree { get; set; } = null!;

    [Stored]
    public TournamentTreePresenter SecondTree { get; set; } = null!;

    [Stored]
    public TournamentTreePresenter ThirdTree { get; set; } = null!;

    [Stored]
    public TournamentTreePresenter FourthTree { get; set; } = null!;

    [Stored]
    public TextElement TitlebarText { get; set; } = null!;

    [Stored]
    public UIElement BackButtonElement { get; set; } = null!;

    [Stored]
    public Button BackButton { get; set; } = null!;

    [Stored]
    public TabGroupPresenter TabGroup { get; set; } = null!;

    /// <summary>Marks the player's guild.</summary>
    [Stored]
    public Image Highlight { get; set; } = null!;

    [Stored]
    public HelpPromptButtonPresenter HelpPromptButtonPresenter { get; set; } = null!;

    [Stored]
    public SceneObject TournamentRootSceneObject { get; set; } = null!;

    [Stored]
    public SceneObject TournamentNoContentRootSceneObject { get; set; } = null!;

    [Stored]
    public EffectController LastRankEffect { get; set; } = null!;

    [Stored]
    public Animator LastRankAnimator { get; set; } = null!;

    [Stored]
    public Button SkipRankingEffectButton { get; set; } = null!;

    public override CampTopLevelScene TopLevelScene => CampTopLevelScene.Keep;

    public override bool HasHeader => false;

    public override bool HasTitlebar => false;

    public override bool HasUniqueBackButton => true;

    /// <summary>
    /// Built on each read, since the stored parts aren't set yet when fields get their values.
    /// </summary>
    private TournamentTreePresenter[] LosersTrees => [SecondTree, ThirdTree, FourthTree];

    /// <summary>
    /// Depends on the model, so it can differ between InitializeCore and Enter, which sets the tab
    /// again after a reset.
    /// </summary>
    private int FirstTab => _model.IsInitialShowingWinnerSide ? 0 : 1;

    public override IObservable<Unit> Enter(NavigationOptions options)
    {
        // The model's title is empty until a tournament has been loaded, so the plain term stands
        // in for it.
        TitlebarText.Text = _model.Title.Value.Length > 0 ? _model.Title.Value : Term.GuildBattle.TournamentTable.GetTerm();
        TournamentRootSceneObject.SetActive(_model.IsInitialized);
        TournamentNoContentRootSceneObject.SetActive(!_model.IsInitialized);
        // Without a tournament the button is shown in any case, whatever the model's two
        // conditions say.
        BackButtonElement.Show(_model.IsRequireBackButton.Value || !_model.IsInitialized);
        // A return keeps the tab that was chosen and doesn't celebrate a second time.
        if (!options.IsReturn)
        {
            // Notifies even if the index is the same as before, because ShowSide has to run for
            // the newly drawn trees: it switches them and marks the player's guild.
            TabGroup.SetTabIndex(FirstTab, isForceNotify: true);
            if (_model is { LastRank.Value: { } rank, IsHistory.Value: false })
            {
                Celebrate(rank);
            }
        }

        return base.Enter(options);
    }

    /// <summary>
    /// While going back is barred, this completes without doing anything.
    /// </summary>
    public override IObservable<Unit> GlobalBack(GlobalBackType backType) => CanGlobalBackCore() ? _model.NavigateBackAsync() : Observable.ReturnUnit();

    /// <summary>The celebration isn't left by the back key.</summary>
    protected override bool CanGlobalBackCore() => base.CanGlobalBackCore() && !SkipRankingEffectButton.SceneObject.ActiveSelf;

    protected override void InitializeCore()
    {
        TabGroup.Initialize(FirstTab, SceneShared);
        HelpPromptButtonPresenter.Initialize(ArticleId, SceneShared);
        new CompositeDisposable(
            BackButton.SubscribeClick(CanUserInput, _model.NavigateBackAsync),
            TabGroup.SelectedTabIndex.Subscribe(index => ShowSide(index == 0)),
            _model.HasNextBattleTime.SubscribeToShow(NextBattleTimePanel),
            _model.NextBattleTimeText.SubscribeToText(NextBattleTimeText),
            SkipRankingEffectButton.SubscribeClick(CanUserInput, EndCelebrationAsync))
            .AddTo(LifetimeDisposables);
    }

    /// <summary>
    /// Args that are missing or of another type become null, for which the model makes its dummy
    /// table. The arena is shown only after the reset.
    /// </summary>
    protected override IObservable<Unit> ArriveAsync(Arrival arrival) => arrival != Arrival.Anew
        ? Observable.ReturnUnit()
        : _model.ResetAsync(RawArg as GuildBattleTournamentTableSceneArgs).SelectMany(_ => GuildBattleSceneBase.ShowArena(this));

    /// <summary>Who comes back from a popup or from a guild's decks finds everything as it was.</summary>
    protected override void Fill(Arrival arrival)
    {
        if (arrival == Arrival.Anew)
        {
            HideAll();
            ShowTrees();
        }
    }

    /// <summary>
    /// Enter and Celebrate switch on what is needed later. The button is also made inactive to taps
    /// here, so that a celebration starts with it locked.
    /// </summary>
    private void HideAll()
    {
        Array.ForEach([TournamentRootSceneObject, TournamentNoContentRootSceneObject, LastRankEffect.SceneObject, SkipRankingEffectButton.SceneObject], static part => part.SetActive(false));
        SkipRankingEffectButton.Interactable = false;
    }

    /// <summary>
    /// Ties each place to the entrants of the present trees. After another reset of the model this
    /// must run again, or the places would listen to entrants that are no longer in use.
    /// </summary>
    private void ShowTrees()
    {
        FirstTree.Initialize(_model.FirstTree, SceneShared);
        SecondTree.Initialize(_model.SecondTree, SceneShared);
        ThirdTree.Initialize(_model.ThirdTree, SceneShared);
        FourthTree.Initialize(_model.FourthTree, SceneShared);
    }

    private void ShowSide(bool isWinnerSide)
    {
        FirstTree.SceneObject.SetActive(isWinnerSide);
        Array.ForEach(LosersTrees, tree => tree.SceneObject.SetActive(!isWinnerSide));
        // The highlight is hidden before the model is told, since telling it may move the
        // highlight to an entrant and show it again. On a side without the player's guild it stays
        // hidden.
        Highlight.SceneObject.SetActive(false);
        _model.OnChangedTab(isWinnerSide);
    }

    /// <summary>Nothing can be tapped until the effect has said how the guild has done.</summary>
    private void Celebrate(int rank)
    {
        // This object being active is also what CanGlobalBackCore reads as a running celebration,
        // so it comes first and goes last.
        SkipRankingEffectButton.SceneObject.SetActive(true);
        CampCommonScene.Instance?.DisableCanUserInput();
        LastRankEffect.SceneObject.SetActive(true);
        // The effect's object is active for a frame before it is played. The rank is set before
        // Play, so that it is there when the effect starts.
        Observable.NextFrame().Subscribe(_ =>
        {
            LastRankAnimator.SetInteger("Rank", rank);
            LastRankEffect.Play();
        }).AddTo(LifetimeDisposables);
        // Undoes DisableCanUserInput from above and unlocks the button. Both are needed, since the
        // button's click also depends on CanUserInput.
        Observable.Timer(EffectSeconds)
            .Ensure(static () => CampCommonScene.Instance?.EnableCanUserInput())
            .Subscribe(_ => SkipRankingEffectButton.Interactable = true)
            .AddTo(LifetimeDisposables);
    }

    private IObservable<Unit> EndCelebrationAsync()
    {
        LastRankEffect.SceneObject.SetActive(false);
        // Keeps a second tap from opening the popup again while the first is still at work.
        SkipRankingEffectButton.Interactable = false;
        // The condition is true only with a rank, so LastRank has a value here. The popup gets its
        // own copy of the rewards.
        var told = _model.IsRequiredToShowRankRewardPopup.Value
            ? NavigationService.Current.ShowPopupAsync(new GuildBattleRankingRewardPopupSceneArgs(_model.LastRank.Value!.Value, [.. _model.LastRankRewards]))
            : Observable.ReturnUnit();
        // The button's object stays active until the popup's observable gives its value, and the
        // back key stays barred that long.
        return told.Do(_ => SkipRankingEffectButton.SceneObject.SetActive(false));
    }
}

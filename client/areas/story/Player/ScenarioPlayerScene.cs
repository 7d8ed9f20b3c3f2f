/*
 * Runs the story page: it prepares the player on a new arrival, starts the script that the scene
 * arguments hold, and leads on when the story is over. A story ends either by running out, in
 * OnEnter, or by being broken off, in SkipAsync. Both ways meet in End, which goes back after a
 * playback and otherwise records the result and redirects. InitializeCore wires the taps, the auto
 * toggle, the skip button and the presenters to the one ScenarioPlayer that they share.
 */
using Solvane.Quorin.Areas.Scenario.Presenters;
using Solvane.Quorin.Areas.Scenario.Scripts;
using Solvane.Quorin.Data.Quest;
using Solvane.Quorin.Features.Scripting.Implementation;
using Solvane.Quorin.Features.UI;
using Solvane.Share.Responses.Quest;

namespace Solvane.Quorin.Areas.Scenario.Scenes;

/// <summary>Plays a story, and marks it as read when it has ended or was skipped.</summary>
public sealed class ScenarioPlayerScene : SolvanePageSceneBase
{
    [Stored]
    public SolvaneScriptingStageService ScriptingStage { get; set; } = null!;

    [Stored]
    public MessagesLogPresenter MessagesLogPresenter { get; set; } = null!;

    [Stored]
    public ScenarioProgressPresenter ProgressPresenter { get; set; } = null!;

    [Stored]
    public ChooserPresenter ChooserPresenter { get; set; } = null!;

    [Stored]
    public Toggle ToggleAuto { get; set; } = null!;

    /// <summary>Takes the taps that lead on.</summary>
    [Stored]
    public PointerClickHandler UserInterfaceHitArea { get; set; } = null!;

    [Stored]
    public Button ButtonSkip { get; set; } = null!;

    /// <summary>
    /// Built on first use from ScriptingStage, so the stage must be set before anything reads this.
    /// It is disposed with LifetimeDisposables.
    /// </summary>
    public ScenarioPlayer ScenarioPlayer => field ??= new ScenarioPlayer(ScriptingStage).AddTo(LifetimeDisposables);

    private ScenarioPlayerSceneArgs Arg => (ScenarioPlayerSceneArgs)RawArg!;

    private static INavigationService Navigation => NavigationService.Current;

    public override IObservable<Unit> OnEnter(NavigationOptions options)
    {
        // A return doesn't start the script again. Otherwise the story runs on a subscription of
        // its own, so that entering the page doesn't wait for its end.
        if (!options.IsReturn)
        {
            ScenarioPlayer.StartScriptFromAssetAsync(Arg.Asset)
                .SelectMany(_ => End(() => StoryEnding.MarkAsRead(Arg.QuestId, Arg.LobbyRoomInfo)))
                .OrRestart()
                .Subscribe()
                .AddTo(LifetimeDisposables);
        }

        return base.OnEnter(options).SelectMany(static _ => Navigation.UnloadAsync([SceneNames.QuestAreaMap]));
    }

    /// <summary>One story may follow another.</summary>
    public override IObservable<Unit> OnStay(NavigationOptions options) => OnEnter(options);

    public override IObservable<Unit> OnLeave(NavigationOptions options)
    {
        ScenarioPlayer.ResetState();
        return base.OnLeave(options);
    }

    /// <summary>The story doesn't go on by itself while the reader is asked. Once it is over there is nothing to skip.</summary>
    public IObservable<Unit> SkipAsync()
    {
        if (ScenarioPlayer.IsOver)
        {
            return Observable.ReturnUnit();
        }

        // Only the player is switched here, not ToggleAuto, which goes on showing the reader's
        // choice. Ensure puts the remembered value back at the end.
        var wasAuto = ScenarioPlayer.IsAuto.Value;
        ScenarioPlayer.IsAuto.Value = false;
        var outline = new ScenarioOutlinePopupSceneArgs
        {
            QuestNumber = Arg.QuestNumber,
            Title = Arg.Title,
            StoryOutline = Arg.StoryOutline,
            ProgressCurrent = ScenarioPlayer.ScenarioProgress.Current.Value,
            ProgressTotal = ScenarioPlayer.ScenarioProgress.Total.Value,
        };
        // The second question comes only for an unread key story, and its answer replaces the
        // first: yes and then cancel gives false, and the story goes on. IsOver is tested again
        // because the story may have ended while the popup was open, and it would then be marked
        // as skipped after End had already dealt with it.
        return Navigation.PopupAsync<bool>(outline)
            .SelectMany(skips => skips && IsUnreadKeyStory()
                ? Navigation.ShowOkCancelPopUpAsync(Term.Quest.KeyStoryStopTitle.GetTerm(), Term.Quest.KeyStoryStopText.GetTerm())
                : Observable.Return(skips))
            .SelectMany(skips => skips && !ScenarioPlayer.IsOver ? ScenarioPlayer.Abort().SelectMany(_ => End(() => StoryEnding.MarkAsSkipped(Arg.QuestId))).OrRestart() : Observable.ReturnUnit())
            .Ensure(() => ScenarioPlayer.IsAuto.Value = wasAuto);
    }

    /// <summary>
    /// Voices are loaded only once the player is prepared, and neither step is repeated unless the
    /// arrival is a new one.
    /// </summary>
    protected override IObservable<Unit> ArriveAsync(Arrival arrival) => arrival != Arrival.Anew ? Observable.ReturnUnit() : ScenarioPlayer.PreparePlayerAsync()
        .SelectMany(_ => ScenarioPlayer.SoundService.LoadVoiceResources(Arg.VoiceResources));

    /// <summary>Nothing of the last story is left on the stage.</summary>
    protected override void Fill(Arrival arrival)
    {
        if (arrival == Arrival.Anew)
        {
            ScenarioPlayer.ResetState();
        }
    }

    protected override void InitializeCore()
    {
        // The player comes first, since the presenters below are handed parts of it.
        ScenarioPlayer.Initialize();
        MessagesLogPresenter.Initialize(ScenarioPlayer.MessageWindowService.MessageOperationsLog, SceneShared);
        ChooserPresenter.Initialize(ScenarioPlayer, SceneShared);
        ProgressPresenter.Initialize(ScenarioPlayer.ScenarioProgress, SceneShared);
        BindClick(ButtonSkip, SkipAsync);
        UserInterfaceHitArea.OnClickAsObservable().Where(_ => CanUserInput.Value).Subscribe(_ => ScenarioPlayer.PropagateClick()).AddTo(LifetimeDisposables);
        // The toggle copies the player's state before its own changes are subscribed. From then on
        // changes flow from the toggle to the player.
        ToggleAuto.IsOn = ScenarioPlayer.IsAuto.Value;
        ToggleAuto.OnValueChangedAsObservable().Subscribe(isOn => ScenarioPlayer.IsAuto.Value = isOn).AddTo(LifetimeDisposables);
        TriggerBroker.Register(MessagesLogPresenter.UserInteractionMessagesScrolled, () =>
        {
            // Goes through the toggle rather than IsAuto, so that the display and the player
            // change together.
            ToggleAuto.IsOn = false;
            return Observable.ReturnUnit();
        }).AddTo(LifetimeDisposables);
        Observable.ApplicationQuit().Where(_ => IsActive).Subscribe(_ => StoryEnding.ResumeAtNextLaunch(Arg.QuestId, Arg.Difficulty)).AddTo(LifetimeDisposables);
    }

    /// <summary>
    /// A quest without a master row for this difficulty gives null, which fails the pattern and
    /// counts as no key story.
    /// </summary>
    private bool IsUnreadKeyStory() =>
        !Arg.IsPlayback && QuestMasterCache.StoryQuestMasterByQuestIdAndDifficulty.GetValueOrDefault((Arg.QuestId, Arg.Difficulty)) is { IsKeyStory: true };

    /// <summary>The way on outlives the scene.</summary>
    private IObservable<Unit> End(Func<IObservable<StoryOrMovieQuestResultResponse>> mark)
    {
        // Held in a local because the redirect below runs only when the answer to the mark has
        // come. The mark is passed as a function so that a playback never calls it.
        var args = Arg;
        if (args.IsPlayback)
        {
            // The reader may just have asked for the outline.
            Navigation.Forget(place => place == args);
            Navigation.NavigateBackAsync(false).Subscribe();
            return Observable.ReturnUnit();
        }

        return mark().Do(result => StoryEnding.Redirect(args.QuestId, args.Difficulty, result, args.LobbyRoomInfo).Subscribe()).ToUnit();
    }
}

using System.Collections;
using Solvane.Quorin.Areas.Deck.Scenes;
using Solvane.Quorin.Areas.Deck.Scripts;
using Solvane.Quorin.Areas.Quest.Presenters.Content;
using Solvane.Quorin.Areas.Quest.Scripts;
using Solvane.Quorin.Areas.Quest.Scripts.Content;
using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Quorin.Areas.Shared.Scenes;
using Solvane.Quorin.Areas.Tutorial.Presenters;
using Solvane.Quorin.Areas.Tutorial.Scenes;
using Solvane.Quorin.Areas.Tutorial.Scripts;
using Solvane.Quorin.Features.UI.Controls;

namespace Solvane.Quorin.Areas.Quest.Scenes;

/// <summary>The quest and the party that will fight it, before the player chooses their deck.</summary>
public sealed class QuestContentScene : QuestSceneBase<QuestContentSceneArgs>
{
    private const int ArticleId = 400160;
    private const int RelatedHelpId = 400;

    private readonly QuestContent model = new();
    private readonly SerialDisposable lesson = new();

    [Stored]
    public QuestContentPresenter Content { get; set; } = null!;

    [Stored]
    public PartyPresenter Party { get; set; } = null!;

    [Stored]
    public Button DetailButton { get; set; } = null!;

    [Stored]
    public Button NextButton { get; set; } = null!;

    [Stored]
    public Button BattleHelpListButton { get; set; } = null!;

    [Stored]
    public TextElement NextButtonText { get; set; } = null!;

    [Stored]
    public HelpPromptButtonPresenter HelpPromptButtonPresenter { get; set; } = null!;

    [Stored]
    public TutorialNavigator TutorialNavigator { get; set; } = null!;

    [Stored]
    public TutorialNavigator JoiningTutorialNavigator { get; set; } = null!;

    [Stored]
    public SwapContainerElement Unit4Role { get; set; } = null!;

    public override IEnumerable<SceneArgsBase> RequiredScenes => base.RequiredScenes.Append(new QuestCampSceneArgs(Args.QuestGroupId, Args.Difficulty, Args.SceneName));

    private static UserTutorialModel Tutorial => ApplicationContext.Current.Tutorial!;

    private static PlayerDeck Deck => ApplicationContext.Current.User.DeckManager.CurrentDeck.Value;

    public override void OnReady(NavigationOptions options)
    {
        base.OnReady(options);
        if (IsArrival(options))
        {
            lesson.Disposable = Welcome().Subscribe();
        }
    }

    /// <summary>A player who comes back may have taken another deck meanwhile.</summary>
    protected override IObservable<Unit> ArriveAsync(Arrival arrival) => arrival switch
    {
        Arrival.Anew => model.ResetAsync(Args.Master, Args.IsApFree, Args.IsFromEventQuestList).Zip(Args.Party.DrawAsync(Deck.RoleType), static (_, _) => Unit.Default),
        Arrival.Back => Args.Party.DrawAsync(Deck.RoleType),
        _ => Observable.ReturnUnit(),
    };

    protected override void Fill(Arrival arrival)
    {
        if (arrival == Arrival.Anew)
        {
            Party.Show(Args.Party).AddTo(VisitDisposables);
            Args.Party.IsUnMatchRole.SubscribeToText(NextButtonText, static isRefused => isRefused ? "更換職責" : "下一步").AddTo(VisitDisposables);
        }
    }

    protected override void InitializeCore()
    {
        lesson.AddTo(LifetimeDisposables);
        Content.Initialize(model, SceneShared);
        Party.Initialize(SceneShared);
        HelpPromptButtonPresenter.Initialize(ArticleId, SceneShared);
        TutorialNavigator.Initialize(Unit.Default);
        JoiningTutorialNavigator.Initialize(Unit.Default);
        BindClick(NextButton, () => Args.Party.IsUnMatchRole.Value ? NavigateToDeckSelectAsync() : NavigateToRoleSelectionAsync());
        BindClick(BattleHelpListButton, static () => Navigation.NavigateAsync(new RelatedHelpListSceneArgs(RelatedHelpId)));
        BindClick(DetailButton, () =>
            Navigation.NavigateAsync(new QuestDetailSceneArgs(Args.QuestId, Args.Difficulty, Args.IsApFree, Args.IsFromEventQuestList)));
    }

    private IObservable<Unit> NavigateToRoleSelectionAsync() => Navigation.NavigateAsync(new QuestRoleSelectSceneArgs(Args));

    private IObservable<Unit> NavigateToDeckSelectAsync() => Navigation.NavigateWithWaitResultAsync<object?>(
        new DeckSelectSceneArgs(QuestRoleLimitation.Roles.Except(Args.Party.ExclusionRoleTypes).First(), (Deck.RoleType, Deck.DeckId), exclusionRoleTypes: Args.Party.ExclusionRoleTypes),
        keepCurrentScene: false).ToUnit();

    /// <summary>Gives the lesson that is due, or tells a player that their role is refused.</summary>
    private IObservable<Unit> Welcome()
    {
        var teachesRooms = Args.IsMulti && !Tutorial.IsMultiPlayTutorialEnd;
        if (Tutorial.MainTutorialStatus <= MainTutorialStatus.Battle4 || (teachesRooms && !Args.Party.IsUnMatchRole.Value))
        {
            TutorialNavigator.SetSkipSettings(teachesRooms ? MultiPlayLesson.SkipSettings(TutorialNavigator, () => MultiPlayLesson.LeaveAsync(Args.Master)) : null);
            return TutorialNavigator.StepWithActionAsync(0, null).SelectMany(_ => NavigateToRoleSelectionAsync());
        }

        return Args.Party.IsUnMatchRole.Value ? Navigation.ShowPopupAsync(new QuestRoleUnMatchPopupSceneArgs(Args.Party.ExclusionRoleTypes))
            : Args.Party.CanJoinable && !Args.IsMulti && !Tutorial.IsQuestJoiningTutorialEnd ? Observable.FromRoutine(TeachJoining)
            : Observable.ReturnUnit();
    }

    private IEnumerator TeachJoining()
    {
        var navigator = JoiningTutorialNavigator;
        Args.Party.IsJoinable.Value = false;
        Unit4Role.TargetElement = Party.GetComponentsInChildren<PartyMemberPresenter>().Last(static member => member.Position == PlayerPosition.Four).AllTypeIcon;
        navigator.SetSkipSettings(new(SkipJoiningTutorial, HorizontalAlignment.Right));
        yield return navigator.StepWithMessageAsync(0, new("亂入許可", "已可以進行任務亂入設定", VerticalAlignment.Center)).ToWait();
        yield return navigator.StepWithActionAsync(1, new("亂入許可", "將「亂入許可」設為開啟後，\n其他玩家就可以亂入進任務", VerticalAlignment.Center)).ToWait();
        Args.Party.IsJoinable.Value = true;
        yield return navigator.StepWithMessageAsync(2, new("可亂入職責", "亂入許可欄上方顯示的圖示為\n可亂入的職責", VerticalAlignment.Bottom)).ToWait();
        yield return Navigation.ShowPopupAsync(new TutorialSummaryPopupSceneArgs(TutorialSummaryPopupType.QuestJoiningTutorial)).ToWait();
        yield return EndJoiningTutorial().ToWait();
    }

    private IObservable<Unit> SkipJoiningTutorial()
    {
        lesson.Disposable = null;
        return JoiningTutorialNavigator.HideStepAsync().SelectMany(static _ => EndJoiningTutorial());
    }

    private static IObservable<Unit> EndJoiningTutorial() => Tutorial.UpdateNextQuestJoiningTutorialStatus().Ensure(EnableUserInput);
}

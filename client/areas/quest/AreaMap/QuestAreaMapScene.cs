using Solvane.Quorin.Areas.Camp.Scenes;
using Solvane.Quorin.Areas.Camp.Scripts.Common;
using Solvane.Quorin.Areas.Chat.Scripts;
using Solvane.Quorin.Areas.Guild.Scripts;
using Solvane.Quorin.Areas.Quest.Presenters.AreaMap;
using Solvane.Quorin.Areas.Quest.Scripts;
using Solvane.Quorin.Areas.Quest.Scripts.AreaMap;
using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Quorin.Areas.Tutorial.Presenters;
using Solvane.Quorin.Data.Quest;
using Solvane.Quorin.Features.Effect;
using Solvane.Share.Responses.User;

namespace Solvane.Quorin.Areas.Quest.Scenes;

/// <summary>The map of an area, where the main quest is played. It also stays in view behind the list of a symbol's quests.</summary>
public sealed partial class QuestAreaMapScene : CampSceneBase
{
    private readonly EventIcons eventIcons = new();
    private UserGuildPromptResponse? userGuildPromptResponse;

    [Stored]
    public QuestAreaMapFieldPresenter QuestAreaMapFieldPresenter { get; set; } = null!;

    [Stored]
    public DifficultyChangeButtonPresenter DifficultyChangeButtonPresenter { get; set; } = null!;

    [Stored]
    public Button WorldMapButton { get; set; } = null!;

    [Stored]
    public Button RecommendedMatchingButton { get; set; } = null!;

    [Stored]
    public Button FrindJoiningButton { get; set; } = null!;

    /// <summary>Is there for players who have nobody beside them in a guild.</summary>
    [Stored]
    public Button GuildPromptButton { get; set; } = null!;

    [Stored]
    public Button MissionButton { get; set; } = null!;

    /// <summary>Holds all the buttons.</summary>
    [Stored]
    public UIElement UIParent { get; set; } = null!;

    [Stored]
    public TutorialNavigator TutorialNavigatorPrefab { get; set; } = null!;

    [Stored]
    public EventIconsPresenter EventIcons { get; set; } = null!;

    [Stored]
    public UIElement CountOfFriendOnBattleBadge { get; set; } = null!;

    [Stored]
    public TextElement CountOfFriendOnBattleBadgeText { get; set; } = null!;

    [Stored]
    public SimpleScaling MissionCountBadge { get; set; } = null!;

    [Stored]
    public TextElement MissionCountBadgeText { get; set; } = null!;

    [Stored]
    public BannersPlacePresenter BannersPlace { get; set; } = null!;

    public override CampTopLevelScene TopLevelScene => CampTopLevelScene.Keep;

    public override bool UseDefaultTransitionAnimation => false;

    public override bool HasHeader => !IsBackground;

    public override bool HasFooter => !IsBackground;

    public override bool HasTitlebar => !IsBackground;

    private AreaMapLogic Logic => field ??= new AreaMapLogic(CanUserInput).AddTo(LifetimeDisposables);

    private QuestAreaMapSceneArgs Args => RawArg as QuestAreaMapSceneArgs ?? throw new InvalidOperationException("There is no area to show.");

    /// <summary>The player comes out of the list of a symbol, or goes into it.</summary>
    private bool IsWithList => Args.CalledFrom is QuestAreaMapCalledFrom.QuestSelection or QuestAreaMapCalledFrom.QuestSelectionBackButton;

    /// <summary>The list before it decides over the frame then.</summary>
    private bool IsBackground => RawArg is QuestAreaMapSceneArgs { CalledFrom: QuestAreaMapCalledFrom.QuestSelection };

    /// <summary>The list of a symbol comes and goes with arguments of its own, over the same area.</summary>
    protected override IObservable<Unit> ArriveAsync(Arrival arrival) =>
        arrival == Arrival.Anew && !(IsWithList && Logic.IsAt(Args.WorldId, Args.AreaId, Args.Difficulty)) ? SetupSceneAsync()
        : IsActive ? Observable.ReturnUnit()
        : UpdateMissionCountBadge();

    protected override bool CanGlobalBackCore() => false;

    protected override string? GetSceneTitleCore() => Logic.AreaName.Value;

    protected override void InitializeCore()
    {
        QuestAreaMapFieldPresenter.Initialize(Logic, SceneShared);
        DifficultyChangeButtonPresenter.Initialize(Logic.Difficulty, SceneShared);
        EventIcons.Initialize(eventIcons.Icons, SceneShared);
        eventIcons.IsEventOpened.SubscribeToShowInPlace(EventIcons).AddTo(LifetimeDisposables);
        arrival.AddTo(LifetimeDisposables);
        Logic.OnSelectSymbolAsObservable().Subscribe(_ => QuestAreaMapFieldPresenter.PlayBgm()).AddTo(LifetimeDisposables);
        Logic.AreaName.Where(_ => hasFrame).Subscribe(static name => Titlebar.Instance.Title.Value = name).AddTo(LifetimeDisposables);

        BindClick(DifficultyChangeButtonPresenter.Button, Logic.ChangeDifficultyAsync);
        BindClick(WorldMapButton, Logic.NavigateToWorldMapAsync);
        BindClick(RecommendedMatchingButton, Logic.NavigateToRecommendedMatchingAsync);
        BindClick(FrindJoiningButton, Logic.NavigateToFriendJoiningAsync);
        BindClick(MissionButton, Logic.NavigateToMissionAsync);
        BindClick(GuildPromptButton, static () => GuildPromptModel.Open(isAuto: false));

        var guild = GuildModel.Instance();
        (guild.GuildStatus.Value is null ? guild.Initialize(withUnion: false) : Observable.ReturnUnit())
            .SelectMany(static _ => GuildPromptModel.IsAloneAsObservable())
            .SubscribeToShow(GuildPromptButton)
            .AddTo(LifetimeDisposables);

        BannersPlace.Open(SceneName, SceneShared);
    }

    protected override void OnComponentDisabled()
    {
        base.OnComponentDisabled();
        MapInput.Release();
    }

    /// <summary>Asks for everything at once. Only the friends' battles aren't waited for.</summary>
    private IObservable<Unit> SetupSceneAsync()
    {
        ChatContext.Instance.QuestJoiningRoomId.Value = Args.QuestJoiningRoomId;
        Logic.ChangeAreaMap(Args.WorldId, Args.AreaId, Args.Difficulty);
        new SolvaneClient().Quest.GetCountOfFriendPlayingBattleAsync().Subscribe(count =>
        {
            CountOfFriendOnBattleBadge.Show(count > 0);
            CountOfFriendOnBattleBadgeText.Text = $"{count}";
        }).AddTo(LifetimeDisposables);
        return Observable.WhenAll(
            IsBackground ? Observable.ReturnUnit() : Logic.ReloadUserQuestUnlockStatusAsync(),
            RareMonsterGroupCache.FetchAsync(forceFetch: true),
            GuildPromptModel.CheckAutoOpenGuildPrompt().Do(prompt => userGuildPromptResponse = prompt).ToUnit(),
            eventIcons.ResetAsync(),
            UpdateMissionCountBadge());
    }

    private IObservable<Unit> UpdateMissionCountBadge() => new SolvaneClient().Mission.GetHomeMissionAsync().Do(missions =>
    {
        var text = missions.AchievedCount > 0 ? $"{missions.AchievedCount}" : missions.HasUnreadMission || missions.HasNotAchievedLimitedMission ? "!" : "";
        MissionCountBadge.Show(text.Length > 0);
        MissionCountBadgeText.Text = text;
        MissionCountBadge.Stop();
        if (text.Length > 0 && missions.HasNotAchievedImportantMission)
        {
            MissionCountBadge.Play();
        }
    }).ToUnit();
}

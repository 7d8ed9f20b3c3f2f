using Solvane.Quorin.Areas.Camp.Scenes;
using Solvane.Quorin.Areas.Camp.Scripts.Common;
using Solvane.Quorin.Areas.Chat.Presenters;
using Solvane.Quorin.Areas.Lobby.Presenters;
using Solvane.Quorin.Areas.Lobby.Scripts;
using Solvane.Quorin.Areas.Lobby.Scripts.Room;
using Solvane.Quorin.Areas.Quest.Scripts.Selection;
using Solvane.Quorin.Areas.Tutorial.Presenters;
using Solvane.Quorin.Areas.Tutorial.Scenes;
using Solvane.Quorin.Data.Quest;
using Solvane.Quorin.Features.Render;
using Solvane.Quorin.Features.UI.Loadings;

namespace Solvane.Quorin.Areas.Lobby.Scenes;

public sealed class LobbyRoomSceneArgs : SolvaneSceneArgsBase
{
    /// <param name="model">Belongs to the screen from now on.</param>
    /// <param name="loadingDisplay">Stays until the screen has entered.</param>
    public LobbyRoomSceneArgs(LobbyRoom model, LoadingDisplay loadingDisplay)
        : base(SceneNames.LobbyRoom) => (Model, LoadingDisplay, loadingDisplay.HideNavigationLoadingTiming) = (model, loadingDisplay, HideNavigationLoadingTiming.Manual);

    public LobbyRoom Model { get; }
}

/// <summary>A room's quest, its four places and its chat. It is left only through the room.</summary>
public sealed class LobbyRoomScene : CampSceneBase
{
    private readonly ReactiveProperty<bool> isChatAreaFolded = new(true);
    private LobbyRoom model = null!;
    private bool hasTaught;

    [Stored]
    public TextElement RoomNameText { get; set; } = null!;

    [Stored]
    public TextElement PasswordText { get; set; } = null!;

    [Stored]
    public UIElement PasswordElement { get; set; } = null!;

    [Stored]
    public LobbyRoomMemberPresenter[] Members { get; set; } = [];

    [Stored]
    public TextElement QuestName { get; set; } = null!;

    [Stored]
    public TextElement QuestNoText { get; set; } = null!;

    [Stored]
    public TextElement DifficultyText { get; set; } = null!;

    [Stored]
    public Button QuestDetailButton { get; set; } = null!;

    [Stored]
    public Button DepartButton { get; set; } = null!;

    [Stored]
    public TextElement DepartButtonText { get; set; } = null!;

    [Stored]
    public Button LeaveOrBreakUpButton { get; set; } = null!;

    [Stored]
    public TextElement LeaveOrBreakUpButtonText { get; set; } = null!;

    [Stored]
    public Button ModifyingButton { get; set; } = null!;

    [Stored]
    public Button BoostSelectButton { get; set; } = null!;

    [Stored]
    public TalkRoomTabPresenter TalkRoomTabPresenter { get; set; } = null!;

    [Stored]
    public ChatPanelPresenter ChatPanelPresenter { get; set; } = null!;

    [Stored]
    public Button ChatAreaAccordionButton { get; set; } = null!;

    [Stored]
    public Flip ChatAreaArrow { get; set; } = null!;

    /// <summary>Makes way for the chat while that is unfolded.</summary>
    [Stored]
    public UIElement PartyElement { get; set; } = null!;

    /// <summary>Says what the player waits for while others fight.</summary>
    [Stored]
    public UIElement FightingNotice { get; set; } = null!;

    [Stored]
    public TutorialNavigator TutorialNavigator { get; set; } = null!;

    public override CampTopLevelScene TopLevelScene => CampTopLevelScene.Keep;

    public override bool IsMiniHeader => true;

    public override bool HasFooter => false;

    public override bool HasFooterButtons => false;

    public override bool HasFooterHint => false;

    public override bool HasTitlebar => false;

    private LobbyRoomSceneArgs Args => RawArg as LobbyRoomSceneArgs ?? throw new ArgumentNullException(nameof(RawArg));

    public override IObservable<Unit> Enter(NavigationOptions options)
    {
        Args.LoadingDisplay!.Hide().Subscribe();
        model.ChatMessageLogState.Watch(true);
        TalkRoomTabPresenter.Refresh().Subscribe().AddTo(LifetimeDisposables);
        return base.Enter(options);
    }

    public override IObservable<Unit> Leave(NavigationOptions options)
    {
        model.ChatMessageLogState.Watch(false);
        return base.Leave(options);
    }

    public override void OnReady(NavigationOptions options)
    {
        base.OnReady(options);
        model.CompletePreparation();
        if (!hasTaught && model.IsForLesson && LobbyLesson.IsDue)
        {
            hasTaught = true;
            Teach();
        }
    }

    public override void PlayBgm() => model.PlayBgm();

    /// <summary>Each room has a screen of its own.</summary>
    protected override IObservable<Unit> ArriveAsync(Arrival arrival)
    {
        if (model is not null)
        {
            return Observable.ReturnUnit();
        }

        model = Args.Model.AddTo(LifetimeDisposables);
        model.Reset();
        return BackgroundSetter.LoadAsync(this, "textures_background_lobby/bg_lobby");
    }

    protected override void InitializeCore()
    {
        foreach (var (view, member) in Members.Zip(model.Members.Values))
        {
            view.Initialize(member, SceneShared);
        }

        TutorialNavigator.Initialize(Unit.Default);
        TalkRoomTabPresenter.Initialize(new(model.ChatRoomClient, model.ChatRoomId, model.ChatMessageLogState), SceneShared);
        ChatPanelPresenter.Initialize(model.GetChatPanelArgs(), SceneShared);
        new CompositeDisposable(
            model.ReceiveNewMessage().Subscribe(),
            model.OnChangeAsObservable().Where(_ => IsActive).Subscribe(_ => PlayBgm()),
            LeaveOrBreakUpButton.SubscribeClick(CanUserInput, model.LeaveAsync),
            DepartButton.SubscribeClick(CanUserInput, () => model.IsHost.Value ? model.StartBattleAsync() : model.ToggleReadyToDepartAsync()),
            BoostSelectButton.SubscribeClick(CanUserInput, model.NavigateBoostSelectPopup),
            ModifyingButton.SubscribeClick(CanUserInput, model.ModifyRoomNameAndPasswordAsync),
            QuestDetailButton.SubscribeClick(CanUserInput, model.ShowQuestContentAndQuestSelectionAsync),
            ChatAreaAccordionButton.SubscribeTap(CanUserInput, () => isChatAreaFolded.Value = !isChatAreaFolded.Value),
            ChatPanelPresenter.SubmitPanelPresenter.IsStampPanelOpen.Where(static isOpen => isOpen).Subscribe(_ => isChatAreaFolded.Value = false),
            isChatAreaFolded.Do(isFolded => ChatAreaArrow.Vertical = !isFolded).SubscribeToShow(PartyElement),
            model.RoomName.SubscribeToText(RoomNameText),
            model.Password.SubscribeToText(PasswordText),
            model.Password.Select(static password => password.Length > 0).SubscribeToShow(PasswordElement),
            model.Quest.Subscribe(ShowQuest),
            Observable.CombineLatest(model.Members.Values.Select(static member => member.State)).Select(static states => states.Contains(LobbyPlayerStatus.InBattle)).SubscribeToShow(FightingNotice),
            Observable.CombineLatest(model.IsHost, model.IsReady, model.CanBoost).Subscribe(_ => ShowButtons())).AddTo(LifetimeDisposables);
    }

    private void ShowQuest(IBattleQuestMasterResponse quest)
    {
        (QuestName.Text, QuestNoText.Text) = (quest.Name ?? "", QuestNumbers.FindPlain(quest) ?? "");
        QuestNoText.Show(QuestNoText.Text.Length > 0);
        DifficultyText.Show(quest.Difficulty != QuestDifficulty.None);
        DifficultyText.Text = quest.Difficulty switch
        {
            QuestDifficulty.Normal => $"<color=#3dd14b>{Term.Quest.NormalDifficulty.GetTerm()}</color>",
            QuestDifficulty.Hard => $"<color=#ff4b4b>{Term.Quest.HardDifficluty.GetTerm()}</color>",
            QuestDifficulty.Extra => $"<color=#ab7bff>{Term.Quest.ExtraHardDifficulty.GetTerm()}</color>",
            _ => "",
        };
    }

    /// <summary>A guest who is ready can only take that back.</summary>
    private void ShowButtons()
    {
        var (isHost, isReady) = (model.IsHost.Value, model.IsReady.Value);
        DepartButtonText.Text = (isHost ? Term.Quest.LobbyDepart : isReady ? Term.Quest.LobbyBackToPrepare : Term.Quest.LobbyReadyForDepart).GetTerm();
        LeaveOrBreakUpButtonText.Text = (isHost ? Term.Quest.LobbyBreakup : Term.Quest.LobbyLeave).GetTerm();
        DepartButton.Interactable = !isHost || isReady;
        LeaveOrBreakUpButton.Interactable = isHost || !isReady;
        BoostSelectButton.Interactable = model.CanBoost.Value && (isHost || !isReady);
        ModifyingButton.ShowInPlace(isHost);
    }

    /// <summary>It isn't tied to the screen, which it leaves in the end.</summary>
    private void Teach() => LobbyLesson
        .GiveAsync(
            TutorialNavigator,
            model.LeaveTutorialAsync,
            ["房間建置完成\n趕快來看看房間的說明吧", "房間裡沒有設定密碼的話，\n就可以等其他玩家\n進來房間", "可以在聊天室\n發邀請文", "職責限制顯示可於\n每個欄位進行設定",
             "可以使用房間成員專用的\n聊天室", "房間解散時，\n記錄就會被消除，請特別注意", "目前顯示的是正在募集這項任務的\n玩家", "任務可於此處進行變更",
             "湊齊成員，\n準備好了就趕快出發吧", "本次只是說明教學，\n試著解散吧"],
            (4, VerticalAlignment.Center), (5, VerticalAlignment.Center))
        .SelectMany(static _ => NavigationService.Current.ShowPopupAsync(new TutorialSummaryPopupSceneArgs(TutorialSummaryPopupType.MultiTutorial)))
        .SelectMany(static _ => ApplicationContext.Current.Tutorial!.UpdateNextMultiTutorialStatus())
        .SelectMany(_ => model.LeaveTutorialAsync())
        .Subscribe();
}

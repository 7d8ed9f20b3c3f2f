using Solvane.Quorin.Areas.Chat.Presenters;
using Solvane.Quorin.Areas.Chat.Scripts;
using Solvane.Quorin.Areas.Chat.Scripts.ChatPanel;
using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Share.Responses.GuildBattle;

namespace Solvane.Quorin.Areas.GuildBattle.Presenters;

public sealed record GuildBattleResultTabPresenterArgs(IReadOnlyReactiveProperty<GuildBattleResultResponse?> Matching, int SelectedIndex, ChatRoomClient ChatRoomClient);

/// <summary>The rankings of a battle, its fields, and the guild's talk about it. A tab is set up when it is first opened.</summary>
public sealed class GuildBattleResultTabPresenter : SolvanePresenterBase<GuildBattleResultTabPresenterArgs>
{
    private readonly HashSet<TabIndex> opened = [];
    private readonly ReactiveProperty<bool> isTalkLarge = new();
    private GuildBattleResultTabPresenterArgs arguments = null!;
    private SceneSharedParameters shared = null!;
    private ChatMessageLogState logState = null!;

    public enum TabIndex
    {
        TotalGp,
        SkillGp,
        KillCountGp,
        FieldResult,
        Talk,
    }

    [Stored]
    public TabGroupPresenter tabGroups = null!;

    [Stored]
    public GPRankingPanelPresenter rankingPanelPresenter = null!;

    [Stored]
    public SkillRankingPanelPresenter SkillRankingPanelPresenter { get; set; } = null!;

    [Stored]
    public KillRankingPanelPresenter killRankingPanelPresenter = null!;

    [Stored]
    public FieldResultPanelCollectionPresenter fieldResultPresenter = null!;

    [Stored]
    public ChatPanelPresenter talkRoomPresenter = null!;

    /// <summary>Gives the talk the room of what stands above the tabs, and takes it back.</summary>
    [Stored]
    public Button TalkElasticButton { get; set; } = null!;

    [Stored]
    public Flip TalkElasticButtonFlip { get; set; } = null!;

    /// <summary>Gives way to a large talk.</summary>
    [Stored]
    public UIElement Above { get; set; } = null!;

    public override void Initialize(GuildBattleResultTabPresenterArgs argument, SceneSharedParameters sceneShared)
    {
        (arguments, shared) = (argument, sceneShared);
        logState = new ChatMessageLogState(argument.ChatRoomClient, manualReadyState: true).AddTo(LifetimeDisposables);
        tabGroups.InitializePages((TabIndex)argument.SelectedIndex, sceneShared);
        var tab = tabGroups.Chosen<TabIndex>();
        new CompositeDisposable(
            tab.Subscribe(Show),
            tab.Select(static shown => shown == TabIndex.Talk).SubscribeToShow(TalkElasticButton),
            TalkElasticButton.SubscribeTap(sceneShared.CanUserInput, () => isTalkLarge.Value = !isTalkLarge.Value),
            talkRoomPresenter.SubmitPanelPresenter.IsStampPanelOpen.Where(static isOpen => isOpen).Subscribe(_ => isTalkLarge.Value = true),
            isTalkLarge.Subscribe(isLarge => TalkElasticButtonFlip.Vertical = isLarge),
            tab.CombineLatest(isTalkLarge, static (shown, isLarge) => !(isLarge && shown == TabIndex.Talk)).SubscribeToShow(Above))
            .AddTo(LifetimeDisposables);
    }

    /// <param name="isInView">Whether the result is the present screen.</param>
    public void WatchTalk(bool isInView) => logState.Watch(isInView);

    private void Show(TabIndex tab)
    {
        tabGroups.ShowContent(tabGroups.IndexOf(tab));
        if (opened.Add(tab))
        {
            SetUp(tab);
        }

        if (tab == TabIndex.Talk)
        {
            logState.Ready();
        }
        else
        {
            logState.Prepare();
        }
    }

    private void SetUp(TabIndex tab)
    {
        switch (tab)
        {
            case TabIndex.TotalGp:
                rankingPanelPresenter.Initialize(arguments.Matching, shared);
                break;
            case TabIndex.SkillGp:
                SkillRankingPanelPresenter.Initialize(arguments.Matching, shared);
                break;
            case TabIndex.KillCountGp:
                killRankingPanelPresenter.Initialize(arguments.Matching, shared);
                break;
            case TabIndex.FieldResult:
                fieldResultPresenter.Initialize(arguments.Matching, shared);
                break;
            case TabIndex.Talk:
                var panel = new ChatPanelPresenterArgs(ChatPanelType.Guild, arguments.ChatRoomClient, isSimpleLayoutByGuild: true, null, logState).AddTo(LifetimeDisposables);
                panel.ChatMessageLog.CanNavigateToProfile.Value = true;
                talkRoomPresenter.Initialize(panel, shared);
                break;
        }
    }
}

using Solvane.Quorin.Areas.Chat.Presenters;
using Solvane.Quorin.Areas.Chat.Scripts;
using Solvane.Quorin.Areas.Chat.Scripts.ChatPanel;
using Solvane.Quorin.Areas.Guild.Scenes;
using Solvane.Quorin.Areas.Guild.Scripts;
using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Share.Logics;

namespace Solvane.Quorin.Areas.Guild.Presenters;

/// <summary>The tabs of a guild's screen: one row for the player's guild, one for another. A tab's content is set up when it is first chosen.</summary>
public sealed class GuildTopTabPresenter : SolvanePresenterBase<IReadOnlyReactiveProperty<GuildModelBase>>
{
    private readonly HashSet<TabIndex> opened = [];
    private IReadOnlyReactiveProperty<GuildModelBase> model = null!;
    private SceneSharedParameters shared = null!;
    private ChatRoomClient? chatClient;
    private ChatMessageLogState? chatMessageLogState;

    public enum TabIndex
    {
        Top,
        Talk,
        Member,
        Pet,
        BattleHistory,
        Navi,
    }

    [Stored]
    public TabGroupPresenter MineTabGroups { get; set; } = null!;

    [Stored]
    public TabGroupPresenter OtherTabGroups { get; set; } = null!;

    [Stored]
    public GuildTopContentPresenter TopContentPresenter { get; set; } = null!;

    [Stored]
    public ChatPanelPresenter TalkRoomPresenter { get; set; } = null!;

    [Stored]
    public GuildTopMembersPresenter TopMembersPresenter { get; set; } = null!;

    [Stored]
    public GuildBattleHistoryPresenter GuildBattleHistoryPresenter { get; set; } = null!;

    [Stored]
    public GuildTopNaviPresenter NaviPresenter { get; set; } = null!;

    public override void Initialize(IReadOnlyReactiveProperty<GuildModelBase> argument, SceneSharedParameters sceneShared)
    {
        (model, shared) = (argument, sceneShared);
        MineTabGroups.InitializePages(TabIndex.Top, shared);
        OtherTabGroups.InitializePages(TabIndex.Top, shared);
        if (ApplicationContext.Current.ServiceStatus?.ServiceStatus == ServiceStatus.InReview)
        {
            TabOf(TabIndex.Pet).Show(false);
            OtherTabGroups.TabOf(TabIndex.Pet).Show(false);
        }

        model.Select(static shown => shown is OtherGuildModel)
            .Do(isOther =>
            {
                MineTabGroups.Show(!isOther);
                OtherTabGroups.Show(isOther);
            })
            .Select(isOther => (isOther ? OtherTabGroups : MineTabGroups).Chosen<TabIndex>())
            .Switch()
            .Select(tab => Open(tab).OrNothing().Select(_ => tab))
            .Switch()
            .Subscribe(ShowOnly)
            .AddTo(LifetimeDisposables);
    }

    public void SetFistView(FirstView view)
    {
        Select(view == FirstView.GuildNavi ? TabIndex.Navi : TabIndex.Top);
        OtherTabGroups.Choose(TabIndex.Top);
    }

    /// <summary>In the row of the player's guild.</summary>
    public void Select(TabIndex tab) => MineTabGroups.Choose(tab);

    /// <inheritdoc cref="Select"/>
    public TabElementPresenter TabOf(TabIndex tab) => MineTabGroups.TabOf(tab);

    /// <param name="isInView">Whether the guild's screen is the present one.</param>
    public void WatchTalk(bool isInView) => chatMessageLogState?.Watch(isInView);

    private IObservable<Unit> Open(TabIndex tab)
    {
        chatMessageLogState?.Prepare();
        return tab == TabIndex.Talk ? OpenTalk() : Observable.ReturnUnit();
    }

    private IObservable<Unit> OpenTalk()
    {
        if (chatClient is null)
        {
            chatClient = new ChatRoomClient(StampEffectType.Tapped).AddTo(LifetimeDisposables);
            chatClient.TrackNewMessages().Subscribe().AddTo(LifetimeDisposables);
            chatMessageLogState = new ChatMessageLogState(chatClient, manualReadyState: true).AddTo(LifetimeDisposables);
        }

        return chatClient.SwitchRoomAsync(ChatRoomId.Guild(model.Value.GuildStatus.Value?.GuildId.Value ?? 0), withMember: false, forceLatest: false).ToUnit();
    }

    private void ShowOnly(TabIndex tab)
    {
        MineTabGroups.ShowContent(MineTabGroups.IndexOf(tab));
        if (opened.Add(tab))
        {
            SetUp(tab);
        }

        if (tab == TabIndex.Talk)
        {
            chatMessageLogState!.Ready();
        }
    }

    private void SetUp(TabIndex tab)
    {
        switch (tab)
        {
            case TabIndex.Top:
                TopContentPresenter.Initialize(model, shared);
                break;
            case TabIndex.Talk:
                var panel = new ChatPanelPresenterArgs(ChatPanelType.Guild, chatClient!, false, null, chatMessageLogState).AddTo(LifetimeDisposables);
                panel.ChatMessageLog.CanNavigateToProfile.Value = true;
                TalkRoomPresenter.Initialize(panel, shared);
                break;
            case TabIndex.Member:
                TopMembersPresenter.Initialize(model, shared);
                break;
            case TabIndex.BattleHistory:
                GuildBattleHistoryPresenter.Initialize(model, shared);
                break;
            case TabIndex.Navi:
                NaviPresenter.Initialize(Unit.Default, shared);
                break;
        }
    }
}

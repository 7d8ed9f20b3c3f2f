using Solvane.Quorin.Areas.Guild.Presenters;
using Solvane.Quorin.Areas.Guild.Scenes;
using Solvane.Quorin.Areas.Guild.Scripts;
using Solvane.Share.Responses.GuildBattle;

namespace Solvane.Quorin.Areas.GuildBattleRankingEvent.Presenters;

/// <summary>The guilds around the player's in its group of the event.</summary>
public sealed class GuildBattleRankingEventRankingListPresenter : SolvanePresenterBase<Unit>
{
    [Stored]
    public PanelBase RankingParent { get; set; } = null!;

    [Stored]
    public GuildBattleRankingEventRankingListItemPresenter RankingPrefab { get; set; } = null!;

    [Stored]
    public UIElement EmptyText { get; set; } = null!;

    public override void Initialize(Unit argument, SceneSharedParameters sceneShared) => RankingEvent.Changes.Subscribe(current =>
    {
        var rows = current.RankingEventModel?.AroundRanking ?? [];
        EmptyText.Show(rows.Length == 0);
        RankingParent.Refill(RankingPrefab, rows, (item, row) => item.Initialize(row, sceneShared));
    }).AddTo(LifetimeDisposables);
}

/// <summary>A guild with its place. It leads to the guild.</summary>
public sealed class GuildBattleRankingEventRankingListItemPresenter : SolvanePresenterBase<GuildBattleRankingAroundRankResponse>
{
    [Stored]
    public TextElement RankingText { get; set; } = null!;

    /// <summary>Marks the player's guild.</summary>
    [Stored]
    public UIElement MyGuildRankingPanelImage { get; set; } = null!;

    [Stored]
    public TextElement GuildName { get; set; } = null!;

    [Stored]
    public UserFacePresenter GuildMaster { get; set; } = null!;

    [Stored]
    public TextElement MemberNum { get; set; } = null!;

    [Stored]
    public Button GuildButton { get; set; } = null!;

    [Stored]
    public ImageElement RankImage { get; set; } = null!;

    [Stored]
    public GuildRankIconSpriteSelector RankIcons { get; set; } = null!;

    [Stored]
    public TextElement WinPoint { get; set; } = null!;

    [Stored]
    public TextElement TotalGp { get; set; } = null!;

    public override void Initialize(GuildBattleRankingAroundRankResponse argument, SceneSharedParameters sceneShared)
    {
        var (guild, isOwn) = (argument.Guild, argument.Guild.GuildId == GuildModel.Instance().GuildStatus.Value?.GuildId.Value);
        MyGuildRankingPanelImage.Show(isOwn);
        GuildMaster.Initialize(Unit.Default, sceneShared);
        GuildMaster.ShowUser(guild.MasterUser);
        (RankingText.Text, GuildName.Text, MemberNum.Text) = (argument.Rank.AsPlace(), guild.Name, GuildTexts.OfMembers(guild.MemberNum, guild.MaxMemberNum));
        (RankImage.Sprite, WinPoint.Text, TotalGp.Text) = (RankIcons.GetIconByRank(guild.GuildRank), $"{argument.WinPoint}", $"{argument.TotalGp:#,0}");
        GuildButton.SubscribeClick(sceneShared.CanUserInput, () => isOwn
            ? GuildModelBase.NavigateOwnGuild(withUnload: true)
            : NavigationService.Current.NavigateAsync(new OtherGuildTopSceneArgs { GuildId = guild.GuildId }, SceneStackOperation.Push)).AddTo(LifetimeDisposables);
    }
}

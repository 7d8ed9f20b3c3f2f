using Solvane.Quorin.Areas.Camp.Scripts.Common;
using Solvane.Quorin.Areas.GuildBattle.Scripts;
using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Quorin.Features.SolvaneObject;
using Solvane.Share.Responses.GuildBattle;

namespace Solvane.Quorin.Areas.GuildBattle.Scenes;

/// <summary>All that battles bring, for guilds of one rank and one size at a time. It begins with those of the player's guild.</summary>
public sealed class GuildBattleRewardListScene : GuildBattleSceneBase
{
    /// <summary>In the order of the tabs.</summary>
    private static readonly GuildRank[] ranks = [GuildRank.S, GuildRank.A, GuildRank.B, GuildRank.C, GuildRank.D];

    /// <inheritdoc cref="ranks"/>
    private static readonly EntryNumRewardSegment[] segments =
    [
        EntryNumRewardSegment.LargerEqualsThan10, EntryNumRewardSegment.LargerEqualsThan8, EntryNumRewardSegment.LargerEqualsThan6, EntryNumRewardSegment.LargerEqualsThan4,
        EntryNumRewardSegment.SmallerThan4,
    ];

    private GuildBattleRewardModel guildBattleRewardModel = null!;

    [Stored]
    public TabGroupPresenter RankTabs { get; set; } = null!;

    [Stored]
    public TabGroupPresenter MemberSegmentTabs { get; set; } = null!;

    /// <summary>The captions of the tabs.</summary>
    [Stored]
    public TextElement[] RankTexts { get; set; } = [];

    /// <inheritdoc cref="RankTexts"/>
    [Stored]
    public TextElement[] MemberSegmentTexts { get; set; } = [];

    [Stored]
    public TextElement RankListName { get; set; } = null!;

    [Stored]
    public ScrollViewer ScrollViewer { get; set; } = null!;

    [Stored]
    public PanelBase RowParent { get; set; } = null!;

    [Stored]
    public TextElement HeadingTemplate { get; set; } = null!;

    [Stored]
    public RewardListItemPresenter RowTemplate { get; set; } = null!;

    public override CampTopLevelScene TopLevelScene => CampTopLevelScene.Keep;

    public override bool HasHeader => false;

    private GuildBattleModel Model => ((GuildBattleRewardListSceneArgs)RawArg!).Model;

    public override IObservable<Unit> GlobalBack(GlobalBackType backType) => NavigationService.Current.NavigateBackWithUnloadSelfAsync(null);

    protected override void InitializeCore()
    {
        foreach (var (text, rank) in RankTexts.Zip(ranks))
        {
            text.Text = Term.GuildBattle.RankName.GetTermFormat(rank);
        }

        foreach (var (text, segment) in MemberSegmentTexts.Zip(segments))
        {
            text.Text = segment == EntryNumRewardSegment.SmallerThan4
                ? Term.GuildBattle.RequreNumSegmentLower.GetTermFormat((int)EntryNumRewardSegment.LargerEqualsThan4)
                : Term.GuildBattle.RequreNumSegmentUpper.GetTermFormat((int)segment);
        }

        RankTabs.Initialize(0, SceneShared);
        MemberSegmentTabs.Initialize(0, SceneShared);
        RankTabs.SelectedTabIndex.Skip(1).Subscribe(ShowRank).AddTo(LifetimeDisposables);
        MemberSegmentTabs.SelectedTabIndex.Skip(1).Subscribe(index =>
        {
            guildBattleRewardModel.CurrentEntryNumRewardSegment.Value = segments[index];
            ShowLists();
        }).AddTo(LifetimeDisposables);
    }

    protected override void Fill(Arrival arrival)
    {
        if (arrival == Arrival.Anew)
        {
            guildBattleRewardModel = new(Model);
            var guild = Model.Matching.Value?.Guild;
            RankTabs.SetTabIndex(guild is null ? 0 : Array.IndexOf(ranks, guild.GuildRank), isForceNotify: true);
            MemberSegmentTabs.SelectedTabIndex.Value = guild is null ? 0 : IndexByMemberNum(guild.MemberNum);
        }
    }

    /// <summary>The tab of the largest size that the guild reaches; the first where size makes no difference.</summary>
    private int IndexByMemberNum(int num) => guildBattleRewardModel.EnableCurrentRankMemberSegment() ? Array.FindIndex(segments, segment => (int)segment <= Math.Max(num, 1)) : 0;

    private void ShowRank(int index)
    {
        guildBattleRewardModel.CurrentGuildRank.Value = ranks[index];
        RankListName.Text = Term.GuildBattle.RewardListTitle.GetTermFormat(ranks[index]);
        MemberSegmentTabs.Show(guildBattleRewardModel.EnableCurrentRankMemberSegment());
        MemberSegmentTabs.SetTabIndex(0, isForceNotify: true);
    }

    /// <summary>Only several are counted.</summary>
    private static string Describe(ISolvaneObject reward) => reward switch
    {
        { ObjectCategory: ObjectCategory.Gil } => reward.Num > 1 ? $"{reward.Num}{Term.Shared.UnitNameMoney.GetTerm()}" : "",
        { Num: > 1 } => $"{reward.Name}x{reward.Num}",
        _ => reward.Name,
    };

    private void ShowLists()
    {
        var model = guildBattleRewardModel;
        RowParent.Clear();
        Add(Term.GuildBattle.GuildReward, (Term.GuildBattle.RewardToAllMessage.GetTerm(), model.GuildRewards()));
        Add(Term.GuildBattle.PersonalWinReward, (Term.GuildBattle.RewardToEntryMessage.GetTerm(), model.PersonalWinRewards()));
        Add(Term.GuildBattle.PersonalEntryReward, (Term.GuildBattle.RewardToEntryMessage.GetTerm(), model.PersonalEntryRewards()));
        Add(Term.GuildBattle.UnionReward, (Term.GuildBattle.UnionRewardMessage.GetTerm(), model.UnionRewards()));
        Add(Term.GuildBattle.FieldWinReward,
        [
            .. Enumerable.Range(1, GuildBattleConstants.AllFieldTypes.Length).Select(wins => ($"贏得{wins}個戰場", model.FieldWinRewards(wins))),
            .. GuildBattleConstants.AllFieldTypes.Select(field => ($"在{field.FieldName()}出戰並獲勝", model.FieldTypeWinRewards(field))),
        ]);
        Add(Term.GuildBattle.TournamentRankReward, [.. model.TournamentRankRewards().Select(static place => (place.RequireRank.AsPlace(), place.Rewards))]);
        ScrollViewer.ResetScrollPosition(forceUpdate: true);
    }

    /// <summary>Adds a part of the list, without what brings nothing.</summary>
    private void Add(Term.GuildBattle title, params (string Label, GuildBattleRewardResponse[] Rewards)[] rows)
    {
        var filled = rows.Where(static row => row.Rewards.Length > 0).ToArray();
        if (filled.Length == 0)
        {
            return;
        }

        HeadingTemplate.Copy(RowParent.Transform).Text = title.GetTerm();
        foreach (var (label, rewards) in filled)
        {
            var row = RowTemplate.Copy(RowParent.Transform);
            row.Initialize(new(label, [.. rewards.Select(static reward => SolvaneObjectBase.Create(reward.SolvaneObject))], false) { Describe = Describe }, SceneShared);
        }
    }
}

using Solvane.Quorin.Areas.Guild.Scenes;
using Solvane.Quorin.Data.General;
using Solvane.Service.Api;
using Solvane.Share.Responses.Guild;
using Solvane.Share.Responses.GuildBattle;
using Solvane.Share.Responses.User;
using Talmet.Core;

namespace Solvane.Quorin.Areas.Guild.Scripts;

/// <summary>A guild as the server last described it. The properties stay the same objects, so screens can follow them.</summary>
public sealed class GuildStatus
{
    public GuildStatus(GuildResponse response) => UpdateGuildStatus(response);

    public ReactiveProperty<GuildResponse> Response { get; } = new();

    /// <summary>The player has no guild.</summary>
    public ReactiveProperty<bool> IsIndependent { get; } = new();

    public ReactiveProperty<bool> IsOtherGuild { get; } = new();

    public ReactiveProperty<bool> AllowAutoApproval { get; } = new();

    public ReactiveProperty<bool> AllowSearchTarget { get; } = new();

    public ReactiveProperty<string> Name { get; } = new();

    public ReactiveProperty<string> Message { get; } = new();

    public ReactiveProperty<GuildTitleMasterResponse[]?> HasTitles { get; } = new();

    public ReactiveProperty<GuildTitleMasterResponse?> Title { get; } = new();

    public ReactiveProperty<Atmosphere> Atmosphere { get; } = new();

    public ReactiveProperty<Experience> Experience { get; } = new();

    public ReactiveProperty<GuildRank> GuildRank { get; } = new();

    public ReactiveProperty<long> GuildId { get; } = new();

    public ReactiveProperty<long> LikeNum { get; } = new();

    public ReactiveProperty<uint> MasterId { get; } = new();

    public ReactiveProperty<UserResponse?> MasterUser { get; } = new();

    public ReactiveProperty<int> MemberNum { get; } = new();

    public ReactiveProperty<GuildUserResponse[]> Users { get; } = new();

    public ReactiveProperty<int> JoinRequestNum { get; } = new();

    public ReactiveProperty<int> BattleEntry1 { get; } = new();

    public ReactiveProperty<int> BattleEntry2 { get; } = new();

    /// <inheritdoc cref="GuildTexts.FirstEntry"/>
    public IObservable<int?> FirstEntry => BattleEntry1.CombineLatest(BattleEntry2, static (first, second) => GuildTexts.FirstEntry(first, second));

    /// <summary>Tells every second which of the guild's times comes next or is on; 0 if it has none.</summary>
    public IObservable<int> NextBattle => Observable.EveryChange(static () => SystemClock.Now.ToSecond())
        .Select(now => GuildBattleEntryMasterCache.NextOf([BattleEntry1.Value, BattleEntry2.Value], now.TimeOfDay, IsMatched));

    public ReactiveProperty<int> WinNum { get; } = new();

    public ReactiveProperty<int> LoseNum { get; } = new();

    public ReactiveProperty<GuildFeed[]> GuildFeeds { get; } = new();

    public ReactiveProperty<GuildBattleHistoryResponse?> BattleHistory { get; } = new();

    public ReactiveProperty<bool> IsRecruit { get; } = new();

    public ReactiveProperty<string?> RecruitComment { get; } = new();

    public ReactiveProperty<bool> IsRecruitFighter { get; } = new();

    public ReactiveProperty<bool> IsRecruitSorcerer { get; } = new();

    public ReactiveProperty<bool> IsRecruitHunter { get; } = new();

    public ReactiveProperty<bool> IsRecruitHealer { get; } = new();

    public ReactiveProperty<bool> IsRequestJoinUnion { get; } = new();

    public ReactiveProperty<string?> GuildUnionApealComment { get; } = new();

    public int Exp { get; private set; }

    public int MaxMemberNum { get; private set; }

    /// <summary>The player's own entry among the members.</summary>
    public GuildUserResponse? Self => Array.Find(Users.Value, static user => user.Uid == ApplicationContext.Current.Uid);

    /// <summary>Whether the player is this guild's master, one of its sub-masters or its ace.</summary>
    public bool IsManager => Self?.IsManager() == true;

    public GuildUserResponse[] SubMasters => Array.FindAll(Users.Value, static user => user.MemberType == MemberType.SubMaster);

    /// <summary>The guild's matches of today, and the one that it has now, which has no result.</summary>
    public MatchGuildBattleGuildResponse[] TodaysMatches => Response.Value.GuildBattleHistory?.BattleResponse?.TodaysPastMatch ?? [];

    /// <summary>Whether the guild has opponents for a battle that is on or about to begin.</summary>
    public bool IsMatched => Array.Exists(TodaysMatches, static match => match.Result == GuildBattleResultType.None);

    /// <summary>How many requests wait for the player; none wait for a plain member.</summary>
    public IObservable<int> JoinRequestsToAnswer => JoinRequestNum.CombineLatest(Users, (count, _) => IsManager ? count : 0);

    /// <summary>Nobody hears of a part before all hold.</summary>
    public void UpdateGuildStatus(GuildResponse response) => Changes.Together(() =>
    {
        GuildUserResponse[] users = response.Users ?? [];
        Response.Value = response;
        IsIndependent.Value = response.IsIndependent;
        IsOtherGuild.Value = !users.Any(user => user.Uid == ApplicationContext.Current.Uid);
        AllowAutoApproval.Value = response.AllowAutoApproval;
        AllowSearchTarget.Value = response.AllowSearchTarget;
        Name.Value = response.Name;
        Atmosphere.Value = response.Atmosphere;
        Experience.Value = response.Experience;
        Exp = response.Exp;
        BattleEntry1.Value = response.BattleEntry1 ?? 0;
        BattleEntry2.Value = response.BattleEntry2 ?? 0;
        GuildId.Value = response.GuildId;
        LikeNum.Value = response.LikeNum;
        MasterId.Value = response.MasterId;
        MaxMemberNum = response.MaxMemberNum;
        MemberNum.Value = response.MemberNum;
        Message.Value = response.Message;
        HasTitles.Value = response.HasTitles;
        Title.Value = response.Title;
        Users.Value = users;
        WinNum.Value = response.WinNum;
        LoseNum.Value = response.LoseNum;
        IsRecruit.Value = response.IsRecruit;
        GuildFeeds.Value = Array.ConvertAll(response.GuildFeeds ?? [], feed => new GuildFeed(feed, this));
        MasterUser.Value = response.MasterUser;
        RecruitComment.Value = response.RecruitComment;
        BattleHistory.Value = response.GuildBattleHistory;
        JoinRequestNum.Value = response.JoinRequestNum;
        GuildRank.Value = response.GuildRank;
        IsRequestJoinUnion.Value = response.IsRequestJoinUnion;
        GuildUnionApealComment.Value = response.GuildUnionApealComment;
        IsRecruitFighter.Value = response.IsRecruitFighter;
        IsRecruitSorcerer.Value = response.IsRecruitSorcerer;
        IsRecruitHunter.Value = response.IsRecruitHunter;
        IsRecruitHealer.Value = response.IsRecruitHealer;
    });

    public IObservable<Unit> UpdateName(string value) => Change(guild => guild.UpdateGuildNameAsync(value), () => Name.Value = value);

    public IObservable<Unit> UpdateMessage(string value) => Change(guild => guild.UpdateMessageAsync(value), () => Message.Value = value);

    public IObservable<Unit> UpdateTitle(int titleId)
    {
        var title = HasTitles.Value!.First(title => title.TitleId == titleId);
        return Change(guild => guild.UpdateTitleAsync(titleId), () => Title.Value = title);
    }

    public IObservable<Unit> UpdateAtmosphere(Atmosphere value) => Change(guild => guild.UpdateAtmosphereAsync(value), () => Atmosphere.Value = value);

    public IObservable<Unit> UpdateExperience(Experience value) => Change(guild => guild.UpdateExperienceAsync(value), () => Experience.Value = value);

    public IObservable<Unit> UpdateAutoApproval(bool value) => Change(guild => guild.UpdateAllowAutoApprovalAsync(value), () => AllowAutoApproval.Value = value);

    public IObservable<Unit> UpdateAllowSearchTarget(bool value) => Change(guild => guild.UpdateAllowSearchTargetAsync(value), () => AllowSearchTarget.Value = value);

    public IObservable<Unit> DelegateMaster(uint value) =>
        ChangeMember(() => new SolvaneClient().Guild.DelegateMasterAsync(value), value, Term.Guild.ChangeGuildMaster, Term.Guild.ChangedMemberRoleMessage);

    /// <param name="values">All who are to be sub-masters.</param>
    /// <param name="target">Whose role changes.</param>
    public IObservable<Unit> ChangeSubMasters(uint[]? values, uint target) => ChangeMember(
        () => new SolvaneClient(false).Guild.ChangeSubMasterAsync(values!).TellRefusal(Term.Guild.ChangeSubMaster), target, Term.Guild.ChangeSubMaster, Term.Guild.ChangedMemberRoleMessage);

    public IObservable<Unit> RemoveMember(uint value) => ChangeMember(
        () => new SolvaneClient(false).Guild.RemoveMemberAsync(value).TellRefusal(Term.Guild.RemoveMember), value, Term.Guild.RemoveMember, Term.Guild.RemovedMemberMessage);

    public IObservable<Unit> NavigateToTop() => NavigationService.Current.NavigateAsync(new MyGuildTopSceneArgs { GuildStatus = Response.Value }, SceneStackOperation.Push);

    private static IObservable<Unit> Change(Func<IGuild, IObservable<Unit>> call, Action apply) => call(new SolvaneClient().Guild).Do(_ => apply());

    private IObservable<Unit> ChangeMember(Func<IObservable<GuildResponse>> call, uint uid, Term.Guild title, Term.Guild report)
    {
        // The news of the change may come before the reply. If the member is gone already, the server refuses the call.
        var name = Array.Find(Users.Value, user => user.Uid == uid)?.UserModel.Name ?? "";
        return call().Do(UpdateGuildStatus).ThenTell(title, report, name);
    }
}

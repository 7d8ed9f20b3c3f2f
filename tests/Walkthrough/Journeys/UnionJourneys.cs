using Solvane.Quorin.Areas.Guild.Presenters;
using Solvane.Quorin.Areas.GuildUnion.Presenters;
using Solvane.Server;

namespace Walkthrough;

internal sealed class UnionJourneys : GuildJourneysBase
{
    private int Allies => Ask(guilds => Server.Get<Unions>().Of(guilds.Of(Uid)!.Id)?.Allies.Count ?? 0);

    [Journey]
    public void A_union_is_formed_grows_and_is_left()
    {
        OpenUnions();
        See("GuildUnionTop");
        Tap("searchGuild");
        See("GuildUnionSearchNotGuilds");
        Tap("search");
        See("GuildUnionSearchNotGuildsList");
        TapOn("珍奶半糖社", static card => card.ActionButton);
        Agree("申請結盟嗎", "已向珍奶半糖社");
        Reach("GuildUnionSearchNotGuildsList");
        Escape();
        Reach("GuildUnionSearchNotGuilds");
        Escape();
        Reach("GuildUnionTop");
        Deliberate();
        Skip(ResidentGuilds.Moment);
        Escape();
        Reach("MyGuildTop");
        Tap("union");
        See("MyGuildUnionTop");
        Tap("information");
        See("GuildUnionInfomation");
        Tap("requests");
        See("GuildUnionRequestJoinList");
        Tap("action");
        See("GuildUnionConfirmApplicationPopup");
        Tap("approve");
        Until(static () => Offers("withdraw"));
        Tap("withdraw");
        Agree("已經取消了");
        Deliberate();
        Reach("GuildUnionConfirmApplicationPopup");
        Tap("approve");
        Agree("加入聯盟了");
        Read("目前沒有申請中的公會");
        Assert.Equal(3, Allies);

        Reach("GuildUnionRequestJoinList");
        Escape();
        Reach("GuildUnionInfomation");
        Tap("exit");
        Agree("要退出聯盟嗎", "真的要退出嗎", "已退出聯盟");
        Reach("GuildUnionTop");
        Assert.Equal(0, Allies);
        Escape();
        Reach("MyGuildTop");
    }

    [Journey]
    public void A_guild_joins_a_union_and_votes_a_sleeper_out()
    {
        OpenUnions();
        Tap("searchUnion");
        See("GuildUnionSearch");
        Tap("search");
        See("GuildUnionSearchList");
        Tap(All<GuildUnionListItemPresenter>()[1].ActionButton);
        Agree("要申請加入這個聯盟", "已送出");
        Reach("GuildUnionSearchList");
        Tap("detail");
        See("MyGuildUnionTop");
        Tap("join");
        Agree("要申請加入這個聯盟", "已送出");
        foreach (var scene in (string[])["MyGuildUnionTop", "GuildUnionSearchList", "GuildUnionSearch"])
        {
            Reach(scene);
            Escape();
        }

        Reach("GuildUnionTop");
        Tap("sent");
        Reach("GuildUnionRequestFormationsList");
        Tap("change");
        Look();
        Tap(All<GuildUnionListItemPresenter>().First(static card => card.NameTexts[0].Text == "雲海列車長").NagativeButton);
        Agree("要取消申請嗎", "已經取消了");
        Until(static () => All<GuildUnionListItemPresenter>().Length == 1);
        Deliberate();
        Assert.Equal(4, Allies);

        Reach("GuildUnionRequestFormationsList");
        Tap(The<GuildUnionListItemPresenter>().NagativeButton);
        Agree("要取消申請嗎", "已經不在了");
        Read("目前沒有申請中的公會");
        Reach("GuildUnionRequestFormationsList");
        Escape();
        Reach("MyGuildUnionTop");
        TapOn("午睡同好會", static card => card.NagativeButton);
        See("GuildUnionConfirmRemoveGuildPopup");
        Tap("approve");
        Until(static () => Offers("withdraw"));
        Tap("close");
        Reach("MyGuildUnionTop");
        Deliberate();
        Assert.Equal(3, Allies);
        TapOn("午睡同好會", static card => card.NagativeButton);
        Agree("已經不在聯盟裡了");
        Reach("MyGuildUnionTop");
    }

    [Journey]
    public void Whoever_loses_the_union_on_its_pages_finds_the_way_out()
    {
        LeadGuild(9002, 9003);
        var union = OnServer(player => Server.Get<Unions>().Form(Server.Get<Guilds>().Own(player), Server.Get<Guilds>().Get(7)).Id);
        OpenGuild();
        Tap("union");
        Reach("MyGuildUnionTop");
        Tap("information");
        Reach("GuildUnionInfomation");
        OnServer(_ => Server.Get<Unions>().Release(Server.Get<Unions>().Get(union), Server.Get<Guilds>().Get(7)));
        Escape();
        Reach("GuildUnionTop");
        Escape();
        Reach("MyGuildTop");
    }

    [Journey]
    public void A_call_for_allies_is_answered()
    {
        OpenUnions();
        Tap("seek");
        Reach("RequestJoinUnionSetting");
        Type("comment", "");
        Tap("start");
        Agree("已開始徵求邀請");
        See("RequestJoinUnionSetting");
        Deliberate();
        Escape();
        See("GuildUnionTop");
        Tap("received");
        See("GuildUnionRequestFormationsOtherList");
        Tap(The<GuildListItemPresenter>().ActionButton);
        Agree("組成聯盟嗎", "組成聯盟了");
        Reach("MyGuildUnionTop");
        Assert.Equal(2, Allies);
        Escape();
        Reach("MyGuildTop");
        Tap("tabTalk");
        Until(static () => Offers("otherRoom"));
        Tap("otherRoom");
        Wait(1);
        Look("talk");
        Tap("system");
        Read("系統訊息：關");
        Look("quiet");
    }

    private void OpenUnions()
    {
        LeadGuild(9002, 9003);
        OpenGuild();
        Tap("union");
        Reach("GuildUnionTop");
    }
}

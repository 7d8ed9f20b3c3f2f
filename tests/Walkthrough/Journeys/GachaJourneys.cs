using Solvane.Quorin.Areas.Gacha.Presenters.GachaTop;
using Solvane.Quorin.Areas.Gacha.Scenes;
using Solvane.Quorin.Areas.Gacha.Scripts.GachaButton;
using Solvane.Quorin.Areas.News.Scripts;
using Solvane.Quorin.Areas.Shared.Scenes;
using Solvane.Quorin.Data.Character;
using Solvane.Server;
using Solvane.Share.Responses.Gacha;
using Talmet.Extensions;

namespace Walkthrough;

internal sealed class GachaJourneys : Journeys
{
    [Journey]
    public void Rates_and_featured_companions_are_studied()
    {
        Tap("usual");
        See("GachaTop");
        var pickups = The<PickupCharacterListPresenter>();
        Tap(pickups.RightArrow);
        Read("烏龍伯");
        Watch("pickups", 1);
        Hold(pickups.SwipeInput);
        See("GachaCharacterDetail");
        Tap("zoom");
        Wait(1);
        Escape();
        Wait(1);
        Tap("evolve");
        Read("進化前");
        Reach("GachaCharacterDetail");
        Escape();
        Reach("GachaTop");
        Wait(3);
        Tap("drawn");
        Reach("GachaCharacterDetail");
        Escape();
        Reach("GachaTop");
        Tap("detail");
        See("GachaDetail");
        Tap("prizes");
        See("GachaDrawDetailList");
        Escape();
        See("GachaDetail");
        Read("5.00%");
    }

    [Journey(Traveller.Beginner)]
    public void One_companion_is_summoned_at_the_first_price_and_offered_again()
    {
        var jewels = User.UserJewel.TotalJewel.Value;
        Open(new GachaTopSceneArgs());
        Reach("GachaTop");
        Tap("抽1次");
        See("GachaConfirmPopup");
        Tap("ok");
        Pass("GachaEffect");
        Until(() => Offers("drum"));
        Watch("drum", 0.5f);
        Tap("drum");
        Film("show", 8, 0.7f);
        GoOnFrom("GachaOpen");
        See("GachaCharacterDetail");
        Tap("next");
        Reach("GachaConfirmPopup");
        Read("25");
        Escape();
        Reach("GachaTop");
        Assert.Equal(jewels - 10, User.UserJewel.TotalJewel.Value);
    }

    [Journey]
    public void Whoever_draws_from_the_details_is_one_step_from_home_afterwards()
    {
        Open(new GachaTopSceneArgs());
        Reach("GachaTop");
        Tap("detail");
        Reach("GachaDetail");
        Draw("抽1次", "GachaConfirmPopup");
        GoOnFrom("GachaOpen");
        Reach("GachaCharacterDetail");
        Tap("next");
        Reach("GachaConfirmPopup");
        Escape();
        Reach("GachaTop");
        Escape();
        Reach("HomeMain");
    }

    [Journey]
    public void A_draw_that_the_day_allows_once_is_there_again_at_midnight()
    {
        const int DailyDraw = 202;
        OnServer(player => player.Summons.Counts[DailyDraw] = new(1, Server.Get<Calendar>().Today));
        Open(new GachaTopSceneArgs { SelectedTab = GachaPlace.FighterTab });
        Reach("GachaTop");
        Read("剩0次");
        Skip(TimeSpan.FromDays(1));
        Read("剩1次");

        OnServer(player => player.Summons.Counts[DailyDraw] = new(1, Server.Get<Calendar>().Today));
        NewsNavigation.NavigateToGachaDetail(DailyDraw).Subscribe();
        Reach("GachaDetail");
        Read("剩0次");
        Skip(TimeSpan.FromDays(1));
        Read("剩1次");
        Look("next-day");
    }

    [Journey]
    public void What_was_drawn_from_a_link_is_offered_again_whatever_the_player_s_role()
    {
        const int SorcerersDraw = 303;
        Await(User.DeckManager.GetDeck(RoleType.Fighter, 1).SetCurrentDeckId());
        Open(new GachaTopSceneArgs { GachaId = SorcerersDraw });
        Reach("OkCancelPopUp");
        Tap("ok");
        Pass("GachaEffect");
    }

    [Journey]
    public void Ten_draws_bring_a_chest_and_fill_the_history()
    {
        var jewels = User.UserJewel.TotalJewel.Value;
        Open(new GachaTopSceneArgs());
        Reach("GachaTop");

        // The answer comes to lie over the button, and a double-click must not give it.
        Tap("抽10次");
        Reach("OkCancelPopUp");
        var answer = MiddleOf(The<OkCancelPopUpScene>().OkButton);
        Escape();
        Reach("GachaTop");
        TapTwice(answer);
        Reach("OkCancelPopUp");
        Escape();
        Reach("GachaTop");
        Draw("抽10次", "OkCancelPopUp");
        Pass("GachaOpenMulti");
        Watch("lanterns", 1.4f);
        SeeResults("GachaOpenMulti");
        Tap("result");
        Reach("GachaCharacterDetail");
        Escape();
        Reach("GachaOpenMulti");
        Watch("again", 1);
        Tap("next");
        See("GachaLotteryOmake");
        Tap("box2");
        GoOnFrom("GachaLotteryOmake");
        Reach("OkCancelPopUp");
        Escape();
        Reach("GachaTop");
        Tap("history");
        See("GachaHistory");
        Assert.Equal(10, Await(new SolvaneClient().Gacha.GetGachaHistoriesAsync(1)).Length);
        Assert.Equal(jewels - 250, User.UserJewel.TotalJewel.Value);
    }

    [Journey]
    public void A_companion_who_can_learn_no_more_brings_something_else()
    {
        OnServer(player =>
        {
            var records = Server.Get<CharacterRecords>();
            player.Characters.ForEach(known => (known.Exp, known.SkillLevel) = (records.MaxExpOf(known), records.MaxSkillLevelOf(known)));
        });
        Open(new GachaTopSceneArgs());
        Reach("GachaTop");
        Draw("抽1次", "GachaConfirmPopup");
        See("GachaCharacterLevelExcessRewardPopup");
        Tap("ok");
        See("GachaCharacterSkillLevelExcessRewardPopup");
        Tap("ok");
        GoOnFrom("GachaOpen");
        Reach("GachaCharacterDetail");
    }

    [Journey]
    public void A_draw_is_paid_and_kept_once_wherever_the_game_dies()
    {
        const int Price = 250;
        var jewels = User.UserJewel.TotalJewel.Value;
        Open(new GachaTopSceneArgs());
        Reach("GachaTop");
        Tap("抽10次");
        Agree();
        Relaunch();
        ComeHome();
        var draws = (int)Await(new SolvaneClient().Gacha.GetGachaHistoriesAsync(1)).Length / 10;
        Assert.Equal(jewels - (draws * Price), User.UserJewel.TotalJewel.Value);

        OnServer(player => Server.Get<Possessions>().Give(player, Reward.Jewels(Price)));
        Relaunch();
        ComeHome();
        jewels = User.UserJewel.TotalJewel.Value;
        Open(new GachaTopSceneArgs());
        for (var chests = draws; chests > 0; chests--)
        {
            Reach("SelectListPopup");
            Tap("寶箱A");
            Agree();
        }

        Reach("GachaTop");
        Tap("抽10次");
        Agree();
        Until(() => Offers("drum"));
        Relaunch();
        ComeHome();
        Assert.Equal(jewels - Price, User.UserJewel.TotalJewel.Value);
        var drawn = Await(new SolvaneClient().Gacha.GetGachaHistoriesAsync(1)).Histories.Take(10).Select(static entry => entry.DrawResult.SolvaneObject);
        Assert.All(
            drawn.Where(static prize => prize.ObjectCategory == ObjectCategory.Character),
            static prize => Assert.NotNull(User.CharacterList.GetCharacterByGroupId(CharacterMasterCache.ByCharacterId[prize.ObjectId].CharacterGroupId)));
        Open(new GachaTopSceneArgs());
        Reach("SelectListPopup");
    }

    [Journey]
    public void A_lucky_bag_costs_one_coin_and_a_chest_left_behind_is_offered()
    {
        OnServer(static player => player.Summons.Lotteries = 1);
        Open(new GachaTopSceneArgs { SelectedTab = GachaPlace.FriendTab });
        See("SelectListPopup");
        Tap("寶箱B");
        Reach("OkCancelPopUp");
        Read("禮物箱");
        Tap("ok");
        See("GachaTop");
        var gil = User.UserStatusInfo.Gil.Value;
        Draw("開一袋", "GachaConfirmPopup");
        SeeResults("GachaItemOpen");
        Tap("result");
        See("GachaItemGet");
        Escape();
        Tap("next");
        Reach("GachaConfirmPopup");
        Assert.Equal(gil - 1, User.UserStatusInfo.Gil.Value);
    }

    [Journey]
    public void Whoever_has_used_the_last_ticket_is_led_to_the_shop_that_sells_more()
    {
        const int Golden = 2;
        var spare = (int)Count(ObjectCategory.GachaTicket, Golden) - 1;
        OnServer(player => Server.Get<Possessions>().Take(player, new Reward(ObjectCategory.GachaTicket, Golden, spare)));
        Open(new GachaTopSceneArgs());
        Reach("GachaTop");
        Draw("金色轉蛋券", "GachaConfirmPopup");
        GoOnFrom("GachaOpen");
        Reach("GachaCharacterDetail");
        Tap("next");
        See("OkCancelPopUp");
        Tap("補充");
        See("ShopList");
        Escape();
        Reach("ShopTop");
        Escape();
        Reach("HomeMain");
    }

    [Journey]
    public void The_rarest_come_with_a_dragon_or_break_the_night()
    {
        foreach (var (rank, sign) in new[]
        {
            (CharacterRank.SR, GachaEffectDetailType.SlowMotionMovie), (CharacterRank.SSR, GachaEffectDetailType.SlowMotionCutIn), (CharacterRank.SSR, GachaEffectDetailType.ScreenGlassBreakMovie),
        })
        {
            GachaResultResponse result = null!;
            OnServer(player => result = Server.Get<Summoning>().Present(player, 101, [new(new(ObjectCategory.Character, 1080, 1), rank)]));
            result.GachaEffect = Enumerable.Range(0, 99).Select(seed => GachaShows.Plan(rank, new(seed)))
                .First(show => show.GateSteps[^1].EffectGroups.SelectMany(static group => group.EffectDetails).Any(detail => detail.EffectDetailType == sign));
            Open(new GachaEffectSceneArgs(result, new(null, GachaSceneType.GachaTop, GachaPlace.None)));
            Until(() => Offers("drum"));
            Tap("drum");
            Wait(3);
            Film($"{sign}", 8, 0.7f);
            SeeResults("GachaOpen");
        }
    }

    [Journey]
    public void Lists_that_the_server_refuses_open_the_next_time()
    {
        Refuse("GetCurrentOpenGacha", static () => Open(new GachaTopSceneArgs()));
        Reach("HomeMain");
        Open(new GachaTopSceneArgs());
        Reach("GachaTop");
        Refuse("GetGachaHistories", static () => Tap("history"));
        Reach("GachaTop");
        Tap("history");
        Reach("GachaHistory");
        Refuse("GetCurrentOpenGacha", Escape);
        Reach("GachaTop");
    }

    private static void Draw(string button, string question)
    {
        Tap(button);
        Reach(question);
        Tap("ok");
        Until(() => Offers("drum"));
        Tap("drum");
    }

    private void GoOnFrom(string scene)
    {
        SeeResults(scene);
        Tap("next");
    }

    /// <summary>Sends off whoever steps forward, and closes what tells of levels to spare.</summary>
    private void SeeResults(string scene)
    {
        do
        {
            Until(() => Offers("next") || Offers("on") || Offers("ok"));
            if (Array.Find(["on", "ok"], Offers) is { } way)
            {
                Tap(way);
            }
        }
        while (!Offers("next"));
        See(scene);
    }
}

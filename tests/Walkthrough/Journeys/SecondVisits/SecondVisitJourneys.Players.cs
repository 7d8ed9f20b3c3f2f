/*
 * Walks through an account takeover on one client and checks that nothing of the previous player
 * stays on screen. The test goes from a beginner to a veteran and back to the beginner, calling
 * LookAround in each stage to visit the scenes in places and collect what they show. A last round
 * after a relaunch serves as the reference: what was seen before it but not after it is suspected
 * to be a leftover.
 */
using System.Reactive.Linq;
using Solvane.Quorin.Areas.Accessory.Scenes;
using Solvane.Quorin.Areas.Bazaar.Scenes;
using Solvane.Quorin.Areas.Character.Scenes;
using Solvane.Quorin.Areas.Chat.Scenes;
using Solvane.Quorin.Areas.Colosseum.Scenes;
using Solvane.Quorin.Areas.Deck.Scenes;
using Solvane.Quorin.Areas.Gacha.Scenes;
using Solvane.Quorin.Areas.Guild.Scenes;
using Solvane.Quorin.Areas.Home.Scenes;
using Solvane.Quorin.Areas.Home.Scripts;
using Solvane.Quorin.Areas.Menu.Scenes;
using Solvane.Quorin.Areas.Mission.Scenes;
using Solvane.Quorin.Areas.MyTown.Scenes;
using Solvane.Quorin.Areas.News.Scenes;
using Solvane.Quorin.Areas.Quest.Scenes;
using Solvane.Quorin.Areas.Shared.Scenes;
using Solvane.Quorin.Areas.Shop.Scenes;
using Solvane.Quorin.Areas.Title.Scenes;
using Solvane.Quorin.Areas.Title.Scripts;
using Solvane.Server;
using Talmet.Quorin.Scene;

namespace Walkthrough;

internal sealed partial class SecondVisitJourneys
{
    /// <summary>
    /// Factories, not finished arguments, because the list is walked four times in one test and Uid
    /// has to be read for whoever is logged in at that moment.
    /// </summary>
    private static readonly Func<SceneArgsBase>[] places =
    [
        static () => new HomeSceneArgs(),
        static () => new MenuSceneArgs(),
        static () => new UserProfileSceneArgs(Uid),
        static () => new DeckEditSceneArgs(),
        static () => new CharacterListSceneArgs(),
        static () => new AccessoryListSceneArgs(),
        static () => new StampSettingSceneArgs(),
        static () => new QuestAreaMapSceneArgs(101, 10101, QuestDifficulty.Normal),
        static () => new GachaTopSceneArgs(),
        static () => new ShopTopSceneArgs(),
        static () => new BazaarTopSceneArgs(),
        static () => new MyTownTopSceneArgs(),
        static () => new MissionSceneArgs(),
        static () => new NewsSceneArgs(),
        static () => new GiftBoxSceneArgs(),
        static () => new FriendTopSceneArgs(),
        static () => new GuildSearchConditionSceneArgs(),
        static () => new ColosseumTopSceneArgs(),
    ];

    [Journey(Traveller.Beginner, IsAlone = true)]
    public void A_player_who_takes_over_the_computer_finds_nothing_of_the_last_one()
    {
        // Kept now, because Uid stands for another account once the login data is cleared; the
        // assertion after the takeover needs the first one.
        var beginner = Uid;
        // The result is dropped; the visits themselves matter, since they let the client load this
        // player's data.
        LookAround();
        ApplicationContext.Current.ClearAuthInfo();
        Relaunch();
        Reach("TitleWithUsePolicy");
        // Uid is read afresh here, so the veteran's data goes to the new account and not to the
        // beginner's.
        Await(Server.PrepareAsync(Uid, PreparedPlayer.Veteran));
        ComeHome();
        JoinGuild(1);
        LookAround();

        NavigationService.Current.ForceNavigateAsync(new TitleWithMenuSceneArgs()).Subscribe();
        Reach("TitleWithMenu");
        Tap("handoff");
        Reach("AccountRestoration");
        Tap("restore");
        Reach("AccountTakeOver");
        Tap("接續這趟旅程");
        Reach("OkCancelPopUp");
        Tap("ok");
        Reach("AccountRestoration");
        Tap("close");
        Reach("TitleWithMenu");
        ComeHome();
        Assert.Equal(beginner, Uid);
        // Taken before the relaunch, while anything the client still holds from the veteran could
        // show.
        var seen = LookAround();
        Relaunch();
        ComeHome();
        // Removes in place what a fresh start shows as well, so only the differences are left in
        // seen.
        seen.ExceptWith(LookAround());

        // Which of their own companions the home screen shows is luck.
        Assert.DoesNotContain(seen, static look => !User.CharacterList.All.Any(own => look.Contains(own.Name, StringComparison.Ordinal)));
    }

    /// <summary>All texts and pictures of many places, header and footer included.</summary>
    private HashSet<string> LookAround()
    {
        var seen = new HashSet<string>();
        foreach (var place in places)
        {
            // Kept in a variable because its name is needed again, for the wait and as a label.
            var scene = place();
            Open(scene);
            Until(static () => Eyes.IsCalm, 30, scene.SceneName);
            Wait(2);
            Look();
            // OfType drops graphics without a description. The scene name in front keeps equal
            // texts from different scenes apart, so a leftover can be traced to its place.
            seen.UnionWith(Places.ShownGraphics().Select(Describe).OfType<string>().Select(look => $"{scene.SceneName}: {look}"));
            // Clearing the stack starts the next visit from home and not on top of this scene.
            NavigationService.Current.NavigateAsync(new HomeSceneArgs(), SceneStackOperation.Clear).Subscribe();
            Reach("HomeMain");
        }

        return seen;
    }
}

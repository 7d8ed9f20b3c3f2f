/*
 * Gives the footer's buttons their destinations, shortcuts and unlock conditions on top of
 * FooterButton. A tap runs Navigation; where the target takes UnloadResourcesAsync, the method is
 * handed over uncalled, so the cleaning is left to the new screen. InvokeContextMenu goes through
 * Open, which lights the button when a shortcut is picked. Progress in Tutorial reaches IsLocked
 * through UpdateLockedState, which reads GetLockedState, and not by itself.
 */
using Solvane.Quorin.Areas.Accessory.Scripts;
using Solvane.Quorin.Areas.Bazaar.Scenes;
using Solvane.Quorin.Areas.Camp.Scenes;
using Solvane.Quorin.Areas.Chat.Scenes;
using Solvane.Quorin.Areas.Chat.Scripts;
using Solvane.Quorin.Areas.Deck.Scenes;
using Solvane.Quorin.Areas.Gacha.Scenes;
using Solvane.Quorin.Areas.Guild.Scripts;
using Solvane.Quorin.Areas.GuildBattle.Scenes;
using Solvane.Quorin.Areas.Home.Scenes;
using Solvane.Quorin.Areas.Menu.Scenes;
using Solvane.Quorin.Areas.Mission.Scenes;
using Solvane.Quorin.Areas.MyTown.Scenes;
using Solvane.Quorin.Areas.Quest.Scenes;
using Solvane.Quorin.Areas.Quest.Scripts;
using Solvane.Quorin.Areas.Shared.Scenes;
using Solvane.Quorin.Areas.Shop.Scenes;
using Solvane.Quorin.Areas.Shop.Scripts;

namespace Solvane.Quorin.Areas.Camp.Scripts.Common;

public sealed class HomeButton : FooterButton
{
    /// <summary>
    /// The base constructor reads this before a constructor body here could run, so it must not
    /// depend on state set there. None would make it throw.
    /// </summary>
    public override CampTopLevelScene TopLevelScene => CampTopLevelScene.Home;

    public override IObservable<Unit> Navigation() =>
        Service.NavigateAsync(new HomeSceneArgs(UnloadResourcesAsync), SceneStackOperation.Clear).SelectMany(_ => base.Navigation());

    /// <summary>
    /// The lambdas run only when a shortcut is picked, so the target's arguments are built then and
    /// not when the menu opens.
    /// </summary>
    public override IObservable<Unit> InvokeContextMenu() => Open("CampUIFooterHomeButton", HorizontalAlignment.Left,
        ("任務", static () => Service.NavigateAsync(new MissionSceneArgs(), SceneStackOperation.Clear)),
        ("抽卡", static () => Service.NavigateAsync(new GachaTopSceneArgs(), SceneStackOperation.Clear)),
        ("活動", static () => Service.NavigateAsync(new EventQuestSelectionSceneArgs(withFetch: true), SceneStackOperation.Clear)),
        ("任務", static () => QuestContext.NavigateQuestAsync(QuestAreaMapCalledFrom.Home)));

    /// <summary>
    /// Compares by order: locked at any status below FirstGacha, open from FirstGacha itself on.
    /// </summary>
    protected override bool GetLockedState() => Tutorial.MainTutorialStatus < MainTutorialStatus.FirstGacha;
}

public sealed class CardJobButton : FooterButton
{
    public override CampTopLevelScene TopLevelScene => CampTopLevelScene.CardJob;

    public override IObservable<Unit> Navigation() => Service.NavigateAsync(new EquipMenuTopSceneArgs(UnloadResourcesAsync), SceneStackOperation.Clear);

    /// <summary>
    /// The name becomes the menu's placement source, so it must match the shared name of this
    /// button's element.
    /// </summary>
    public override IObservable<Unit> InvokeContextMenu() => Open("CampUIFooterCardJobButton", HorizontalAlignment.Center,
        ("編成", static () => Service.NavigateAsync(new DeckEditSceneArgs(), SceneStackOperation.Clear)),
        ("強化&進化", static () => Service.NavigateAsync(new EquipGrowMenuSceneArgs(), SceneStackOperation.Clear)),
        ("所持一覽", static () => Service.NavigateAsync(new EquipListMenuSceneArgs(), SceneStackOperation.Clear)));

    protected override bool GetLockedState() => Tutorial.MainTutorialStatus < MainTutorialStatus.CharacterGrow;
}

public sealed class TownButton : FooterButton
{
    public override CampTopLevelScene TopLevelScene => CampTopLevelScene.Town;

    public override IObservable<Unit> Navigation() => Service.NavigateAsync(new MyTownTopSceneArgs { ResourceCleaner = UnloadResourcesAsync }, SceneStackOperation.Clear);

    public override IObservable<Unit> InvokeContextMenu() => Open("CampUIFooterTownButton", HorizontalAlignment.Center,
        ("生產所", static () => AccessoryRemake.EnterWorkshopAsync().Subscribe()),
        ("市集", static () => Service.NavigateAsync(new BazaarTopSceneArgs(), SceneStackOperation.Clear)),
        ("商店", static () => Service.NavigateAsync(new ShopTopSceneArgs(), SceneStackOperation.Clear)));

    /// <summary>
    /// Tests a single flag, so other opened functions don't unlock the town.
    /// </summary>
    protected override bool GetLockedState() => !Tutorial.OpenFunctionStatus.HasFlag(TutorialOpenFunctionStatus.Gather);
}

/// <summary>
/// Goes to FriendTopSceneArgs if no last room is stored or its id is no longer among the recent and
/// invited rooms: with 7 stored and rooms 3 and 7 listed it opens 7, with only 3 listed the friend
/// screen.
/// </summary>
public sealed class ChatButton : FooterButton
{
    public override CampTopLevelScene TopLevelScene => CampTopLevelScene.Chat;

    /// <summary>Back into the room that the player was in last, if it is still there.</summary>
    public override IObservable<Unit> Navigation() => Service.NavigateAsync(
        ApplicationContext.Current.User.LastOpenChatRoomId is { } id && ChatContext.Instance.ChatRooms.RecentAndInvitedRooms.Any(room => room.RoomId == id)
            ? new TalkRoomSceneArgs { RoomId = id, NavigateFromFooter = true }
            : new FriendTopSceneArgs());

    protected override bool GetLockedState() => !Tutorial.IsMainTutorialEnd;
}

public sealed class GuildButton : FooterButton
{
    public override CampTopLevelScene TopLevelScene => CampTopLevelScene.Guild;

    /// <summary>Whether the player's guild can fight now. The button then leads to the battle.</summary>
    public bool IsGuildBattleOpen { get; set; }

    /// <summary>
    /// The flag is read at the tap. The battle is pushed, so the present screen stays on the stack
    /// to return to, and no cleaning is handed over; only the way to the own guild passes it on.
    /// </summary>
    public override IObservable<Unit> Navigation() => IsGuildBattleOpen
        ? Service.NavigateAsync(new GuildBattleTopSceneArgs(), SceneStackOperation.Push)
        : GuildModelBase.NavigateOwnGuild(withUnload: true, resourceCleaner: UnloadResourcesAsync);

    protected override bool GetLockedState() => !Tutorial.OpenFunctionStatus.HasFlag(TutorialOpenFunctionStatus.Guild);
}

/// <summary>
/// Has no shortcuts of its own: the inherited InvokeContextMenu just completes without opening a
/// menu.
/// </summary>
public sealed class MenuButton : FooterButton
{
    public override CampTopLevelScene TopLevelScene => CampTopLevelScene.Menu;

    public override IObservable<Unit> Navigation() =>
        Service.NavigateAsync(new MenuSceneArgs(UnloadResourcesAsync), SceneStackOperation.Clear).SelectMany(_ => base.Navigation());

    protected override bool GetLockedState() => !Tutorial.IsMainTutorialEnd;
}

/*
 * Plays through the avatar screens as a user would, tapping and typing with the inherited helpers,
 * and compares the client's user data at the end. Two journeys restart and come home first, so
 * what they compare has been loaded again and is not left over from the editor. Choose, Leave,
 * Dismiss and Settle hold the repeated steps; Leave needs an unsaved change, because it waits for
 * the popup that asks about one.
 */
using Solvane.Quorin.Areas.Avatar.Presenters;
using Solvane.Quorin.Areas.Avatar.Scenes;
using Solvane.Quorin.Areas.Avatar.Scripts;
using Solvane.Server;
using Solvane.Share.Responses.Avatar;

namespace Walkthrough;

internal sealed class AvatarJourneys : Journeys
{
    /// <summary>
    /// Tiles are chosen by their shown names, while saved looks hold ids; these are the ids that
    /// the names 斗笠 and 廟會紅袍 must come to.
    /// </summary>
    private const int BambooHat = 102;
    private const int FestivalRobe = 9012;
    private const int GildedSword = 9001;

    private static AvatarInfoResponse Saved(CharacterSex sex) => User.UserInfo.AvatarInfos.Value![sex];

    [Journey]
    public void Both_looks_are_changed_and_kept_apart()
    {
        // The sword is given before the restart so that the editor has a tile for it; Choose
        // throws when no tile bears the name.
        OnServer(player => Server.Get<Possessions>().Give(player, new Reward(ObjectCategory.AvatarWeapon, GildedSword, 1)));
        Restart();
        ComeHome();
        Open(new AvatarTopSceneArgs());
        See("AvatarTop");
        Tap("dress");
        Reach("AvatarEdit");
        Choose("麻花辮");
        Tap("Swatch", 5);
        Settle("hair");
        Tap("臉");
        Choose("亮晶晶");
        Tap("zoom");
        Settle("face");
        Tap("zoom");
        Tap("頭飾");
        Choose("斗笠");
        Settle("hat");
        Tap("服裝");
        Choose("廟會紅袍");
        Settle("costume");
        // This robe brings up a popup, and Escape turns it down: the costume saved at the end is
        // still the festival robe.
        Choose("星紋長袍");
        See("AvatarPartConfigurableJobsPopup");
        Escape();
        Reach("AvatarEdit");
        Tap("武器");
        Choose("金燈刀");
        Tap("poke");
        Settle("weapon");

        Tap("sex");
        Tap("髮型");
        Choose("沖天炮");
        Settle("boy");
        Tap("臉");
        Choose("熱血");
        Settle("boy-face");
        // The girl's hat is chosen but not yet saved, so her user data must still hold 0; after
        // the save it holds 102.
        Assert.Equal(0, Saved(CharacterSex.Female).AvatarHeaddressId);
        Leave("ok");
        Settle("saved");

        Tap("dress");
        Reach("AvatarEdit");
        Tap("髮型");
        // This hair is given up with cancel, so neither 3 for the girl nor 14 for the boy may
        // change.
        Choose("西瓜皮");
        Leave("cancel");
        Restart();
        ComeHome();
        var (girl, boy) = (Saved(CharacterSex.Female), Saved(CharacterSex.Male));
        Assert.Equal((3, 6, 3, BambooHat, FestivalRobe), (girl.AvatarHairId, girl.AvatarHairColorId, girl.AvatarFaceId, girl.AvatarHeaddressId, girl.AvatarJobInfos![0].ClothId));
        Assert.Equal((CharacterSex.Male, 14, 13, 0), (User.UserInfo.AvatarSex.Value, boy.AvatarHairId, boy.AvatarFaceId, boy.AvatarHeaddressId));
        // Costume and weapon were chosen before the switch of sex, so they must not turn up with
        // the boy.
        Assert.Empty(boy.AvatarJobInfos!);
    }

    [Journey]
    public void The_name_and_a_line_for_battles_are_changed()
    {
        Open(new AvatarTopSceneArgs());
        Reach("AvatarTop");
        Tap("rename");
        See("EditUserNamePopup");
        Type("playerName", "  ");
        Read("請先輸入");
        Dismiss("EditUserNamePopup");
        Tap("playerName");
        // Seven characters are typed and the counter stops at 6/6.
        Input.Type("珍奶半糖去冰少");
        Read("6/6");
        Look("full");
        // The space in front, the emoji and what follows it must all be gone from the saved name,
        // which leaves five characters.
        Type("playerName", " 珍奶半糖去😀冰");
        Tap("playerName");
        Input.Strike(Key.Enter);
        Until(() => User.UserInfo.Name.Value == "珍奶半糖去");
        Reach("AvatarTop");

        Tap("lines");
        Reach("AutoSerifEdit");
        // Thirteen characters go in and twelve are kept; the refused change below must bring these
        // twelve back.
        Type(All<InputField>()[1], "一二三四五六七八九十百千萬");
        Until(() => User.UserInfo.AutoSerifs[1].Text is not null);
        Look();
        Refuse("UpdateAutoSerif", static () => Type(All<InputField>()[1], "明天見"));
        Reach("AutoSerifEdit");
        Assert.Equal("一二三四五六七八九十百千", All<InputField>()[1].Text);
        Restart();
        ComeHome();
        Assert.Equal(("珍奶半糖去", "一二三四五六七八九十百千"), (User.UserInfo.Name.Value, User.UserInfo.AutoSerifs[1].Text));
    }

    [Journey(Traveller.Beginner)]
    public void A_new_player_is_made_step_by_step()
    {
        // Server and client are put at the same tutorial step in one assignment, before the scene
        // opens.
        OnServer(static player => player.Section<Solvane.Server.TutorialState>().Main = ApplicationContext.Current.Tutorial!.MainTutorialStatus = MainTutorialStatus.UserSetting);
        Open(new PlayerCreateSceneArgs());
        See("PlayerCreate");
        var model = The<PlayerCreateScene>().Model;
        Escape();
        Type("playerName", "小燈籠");
        Tap("named");
        Settle("look");
        TapTwice("next");
        Tap("choose", 1);
        var voice = model.AvatarEditManager.CurrentVoiceId;
        Look("voice");
        Tap("next");
        Look("confirm");

        // The look is changed once more from the confirmation, and Escape leads back there. The
        // voice was read before this detour and must survive it; the hair is read after it, since
        // "auto" may change it.
        Tap("backToLook");
        Tap("auto");
        Tap("sex");
        Tap("sex");
        Escape();
        Assert.Equal(PlayerCreateProgress.Confirm, model.Progress.Value);
        var hair = model.AvatarEditManager.GetResponse().AvatarHairId;
        Tap("begin");
        Reach("ScenarioMovie");
        Assert.Equal(("小燈籠", hair, voice), (User.UserInfo.Name.Value, User.UserInfo.AvatarInfo.Value.AvatarHairId, User.UserInfo.AvatarInfo.Value.VoiceId));
    }

    [Journey]
    public void A_look_that_could_not_be_saved_is_still_there_to_save()
    {
        Open(new AvatarTopSceneArgs());
        Reach("AvatarTop");
        Tap("dress");
        Reach("AvatarEdit");
        Choose("麻花辮");
        // Set before Escape, because agreeing to the popup sends the save. The second save,
        // through Leave, has no mishap waiting and must succeed.
        Mishaps.Next["UpdateAvatarInfoByResponse"] = Mishap.Refused;
        Escape();
        Agree();
        Read(Mishaps.Excuse);
        Dismiss("AvatarEdit");
        Leave("ok");
        Assert.Equal(3, Saved(CharacterSex.Female).AvatarHairId);
    }

    [Journey]
    public void Choosing_the_jobs_own_outfit_by_its_name_leaves_nothing_to_save()
    {
        Open(new AvatarTopSceneArgs());
        Reach("AvatarTop");
        Tap("dress");
        Reach("AvatarEdit");
        Tap("服裝");
        Choose("燈刀勁裝");
        // Escape must lead straight to AvatarTop; Leave would wait here for a popup that must not
        // come.
        Escape();
        Reach("AvatarTop");
    }

    private static void Choose(string name) => Tap(All<AvatarPartThumbnailPresenter>().First(tile => tile.Model.Name == name));

    private static void Dismiss(string below)
    {
        Agree();
        Reach(below);
    }

    private static void Leave(string answer)
    {
        Escape();
        Reach("OkCancelPopUp");
        Tap(answer);
        Reach("AvatarTop");
    }

    private void Settle(string state)
    {
        Wait(1.5f);
        Look(state);
    }
}

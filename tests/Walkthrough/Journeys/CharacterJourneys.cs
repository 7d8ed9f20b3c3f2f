using Solvane.Quorin.Areas.Character.Presenters;
using Solvane.Quorin.Areas.Character.Scenes;
using Solvane.Quorin.Areas.Menu.Scenes;
using Solvane.Quorin.Areas.Skill.Scenes;
using Solvane.Server.Tables;
using Talmet.Quorin.Scene;

namespace Walkthrough;

internal sealed class CharacterJourneys : Journeys
{
    [Journey]
    public void Companions_are_sorted_and_looked_at()
    {
        TapFooter("cardJob");
        See("EquipMenuTop");
        Tap("lists");
        See("EquipListMenu");
        Tap("characters");
        See("CharacterList");
        Tap("display");
        Look("skills");
        Tap("sort");
        See("CharacterSortSetting");
        Tap("byLevel");
        Tap("healer");
        Look("chosen");
        Tap("submit");
        See("CharacterList");
        var listed = The<CharacterListFramePresenter>().Characters.ToArray();
        Assert.InRange(listed.Length, 2, User.CharacterList.ByCharacterId.Count - 1);
        Assert.Equal(listed.Select(static one => one.Level).OrderDescending(), listed.Select(static one => one.Level));

        Tap("Thumbnail", 1);
        Look("second");
        Hold("Thumbnail", 0);
        See("CharacterDetail");
        Read(listed[0].Name);
        Tap("swipe/right");
        Read(listed[1].Name);
        Wait(1);
        Tap("zoom");
        Wait(1);
        Look("zoomed");
        Escape();
        Wait(1);

        foreach (var (button, popup) in new[] { ("bonuses", "SkillLevelBonusPopup"), ("support1", "SupportSkillDetailPopUp"), ("rewards", "BookRewardDetail"), ("roles/bonus1", "RoleBonusDetailPopup") })
        {
            Tap(button);
            See(popup);
            Escape();
            Reach("CharacterDetail");
            Tap(button);
            Reach(popup);
            Escape();
            Reach("CharacterDetail");
        }

        Tap("swipe/left");
        Read(listed[0].Name);
        Wait(1);
        Tap("grow");
        See("CharacterGrow");
        Read(listed[0].Name);
        Escape();
        Escape();
        Reach("CharacterDetail");
        Escape();
        See("CharacterList");

        Tap("sort");
        Reach("CharacterSortSetting");
        Array.ForEach(["healer", "fighter", "sorcerer", "supporter", "fire", "water", "thunder", "light"], static filter => Tap(filter));
        Tap("submit");
        Reach("CharacterList");
        Wait(1);
        Look("nobody");
        Assert.Empty(The<CharacterListFramePresenter>().Characters);
        Tap("sort");
        Reach("CharacterSortSetting");
        Tap("fire");
        Tap("submit");
        Reach("CharacterList");
        Read(The<CharacterListFramePresenter>().Characters[0].Name);
    }

    [Journey]
    public void Each_page_on_the_way_back_shows_whom_it_was_opened_for()
    {
        Wait(5);
        Hold(Screen.Size / 2, 1.2f);
        See("CharacterDetail");
        var first = The<CharacterNamePresenter>().NameText.Text;
        Tap("grow");
        Reach("CharacterGrow");
        Tap("status");
        Reach("GrowCharacterSelect");
        Hold("Thumbnail", Array.FindIndex(The<CharacterListFramePresenter>().Characters, other => other.Name != first));
        Reach("CharacterDetail");
        Assert.NotEqual(first, The<CharacterNamePresenter>().NameText.Text);
        Escape();
        Reach("GrowCharacterSelect");
        Escape();
        Reach("CharacterGrow");
        Escape();
        Escape();
        Reach("CharacterDetail");
        Read(first);
        Escape();
        Reach("HomeMain");
    }

    [Journey]
    public void Skills_are_explained_in_popups()
    {
        var character = User.CharacterList.GetCharacterByGroupId(101)!;
        var tables = Server.Get<GameTables>();
        SceneArgsBase[] popups =
        [
            new SkillDetailPopUpSceneArgs(character.CommandSkill),
            new CpuPlayerSkillDetailPopUpSceneArgs(new(tables.SkillOf(character.CommandSkill.CommandSkillId), position: 1)),
        ];
        foreach (var popup in popups)
        {
            Open(popup);
            See(popup.SceneName);
            Escape();
            Reach("HomeMain");
        }
    }

    [Journey]
    public void Things_are_listed()
    {
        Open(new EquipEditMenuSceneArgs());
        See("EquipEditMenu");
        TapFooter("cardJob");
        Reach("EquipMenuTop");
        Tap("lists");
        Reach("EquipListMenu");
        Tap("items");
        See("EquipItemList");
        Tap("growMaterials");
        See("CharacterGrowMaterialList");
        Tap("MaterialRow");
        See("SolvaneObjectSimpleDetailPopup");
        Escape();
        Reach("CharacterGrowMaterialList");
        Open(new CharacterGrowMaterialDetailSceneArgs(5));
        See("CharacterGrowMaterialDetailScene");
        Escape();
        Reach("CharacterGrowMaterialList");
        Escape();
        Reach("EquipItemList");
        Tap("usable");
        See("ItemList");
    }
}

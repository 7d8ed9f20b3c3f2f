using Solvane.Quorin.Areas.Character.Presenters;
using Solvane.Quorin.Areas.Character.Presenters.Grow;
using Solvane.Quorin.Areas.Character.Scenes;
using Solvane.Quorin.Areas.Character.Scripts;
using Solvane.Quorin.Features.Terms;
using Solvane.Server;

namespace Walkthrough;

internal sealed class GrowthJourneys : Journeys
{
    private const int Warrior = 101;
    private const int Lantern = 4;
    private const int CakeForWarrior = 5;

    private static Character Hero => User.CharacterList.GetCharacterByGroupId(Warrior)!;

    [Journey]
    public void A_companion_reaches_the_highest_level_and_evolves()
    {
        ChooseHero("level", "CharacterGrow");
        Tap(Usable(1));
        Look("chosen");
        var exp = Hero.Exp;
        Tap("grow");
        Film("lights", 8, 0.2f);
        AwaitShow();
        Assert.Equal(exp + 50, Hero.Exp);

        Hold(Usable(Lantern), 2);
        Tap("grow");
        See("OkCancelPopUp");
        Tap("ok");
        Until(static () => The<GrowSceneBase>().AnimationState.Value == GrowAnimationState.CancelableProcess);
        Film("gauge", 8, 0.2f);
        TapAnywhere();
        AwaitShow();
        See("CharacterGrow");
        Assert.Equal(Hero.CurrentMaxLevel, Hero.Level);

        var limit = Hero.CurrentMaxLevel;
        Tap("evolve");
        See("CharacterEvolution");
        Tap("evolve");
        See("CharacterEvolutionConfirmPopup");
        var (stone, stock) = (Hero.EvolutionMaterials[0].MaterialId, User.AccessoryMaterialList.GetHasNumByMaterialId(Hero.EvolutionMaterials[0].MaterialId));
        User.AccessoryMaterialList.Reduce(stone, stock);
        Tap("ok");
        Reach("CharacterEvolution");
        Read(Term.Character.WarnEvolutionMaterial.GetTerm());
        User.AccessoryMaterialList.Reduce(stone, -stock);
        Tap("stages");
        Reach("GrowCharacterSelect");
        Tap("Thumbnail", Array.IndexOf(The<CharacterListFramePresenter>().Characters, Hero));
        Reach("CharacterEvolution");
        Tap("evolve");
        Reach("CharacterEvolutionConfirmPopup");
        GoBackDuring("UseEvolutionMaterial", static () => Tap("ok"));
        Pass("CharacterEvolutionEffect");
        Film("evolving", 12, 0.45f);
        Until(static () => Offers("next"));
        Wait(1);
        Look("evolved");
        Tap("next");
        See("CharacterDetail");
        Escape();
        See("GrowCharacterSelect");
        Assert.Equal((1011, limit), (Hero.CharacterId, Hero.Level));
        Assert.True(Hero.CurrentMaxLevel > limit);

        Restart();
        ComeHome();
        Assert.Equal(1011, Hero.CharacterId);
    }

    [Journey(Traveller.Beginner)]
    public void Evolution_says_what_is_missing()
    {
        Open(new CharacterEvolutionSceneArgs());
        See("CharacterEvolution");
        Tap("need1");
        Tap("stages");
        See("GrowCharacterSelect");
        Tap("Thumbnail", Array.IndexOf(The<CharacterListFramePresenter>().Characters, Hero));
        See("CharacterEvolution");
        Read(Term.Character.WarnEvolutionLevel.GetTerm());
        Read(Term.Character.WarnEvolutionMaterial.GetTerm());
        Tap("find");
        See("BazaarLinkPopup");
        Tap("town");
        Reach("MyTownTop");
    }

    [Journey]
    public void A_skill_is_practised()
    {
        ChooseHero("skill", "CharacterSkillGrow");
        var level = Hero.RawSkillLevel / 10000;
        Tap(Usable(12));
        Look("half");
        Tap(Usable(12));
        Refuse("UseSkillGrowMaterial", static () => Tap("grow"));
        Reach("CharacterSkillGrow");
        Tap("grow");
        Film("lights", 10, 0.35f);
        AwaitShow();
        See("CharacterSkillGrow");
        Read("點選材料");
        Assert.Equal(level + 1, Hero.RawSkillLevel / 10000);
    }

    [Journey]
    public void A_whole_deck_is_raised_at_once()
    {
        TapFooter("cardJob");
        Reach("EquipMenuTop");
        Tap("grow");
        Reach("EquipGrowMenu");
        Tap("bulk");
        See("CharacterGrowBulk");
        var model = The<CharacterGrowBulkScene>().CharacterGrow;
        var current = User.DeckManager.CurrentDeck.Value.DeckId;
        Tap("decks/right");
        Tap("grow");
        Until(() => model.CurrentDeckId == current + 1);
        Reach("CharacterGrowBulk");
        Assert.Equal(GrowAnimationState.None, The<GrowSceneBase>().AnimationState.Value);
        Look("next");
        Tap("decks/left");
        Until(() => model.CurrentDeckId == current);

        Tap("page/Member");
        See("CharacterSkillInfoPopup");
        Escape();
        Reach("CharacterGrowBulk");

        Tap("narrow");
        Tap("narrow");
        Read("自動選擇R以下的材料");
        Assert.All(model.Materials.Value, static frame => Assert.InRange(frame.Rank, 100, 200));
        var (before, gain) = (TotalExp(), model.TotalExp.Value);
        Tap("grow");
        Until(static () => The<GrowSceneBase>().AnimationState.Value == GrowAnimationState.CancelableProcess);
        Film("gauges", 5, 0.2f);
        AwaitShow();
        Assert.InRange(TotalExp() - before, gain - 250, gain);
        See("OkCancelPopUp");
        Read("推薦牌組也跟著更新了");
        Tap("ok");
        Reach("CharacterGrowBulk");

        Tap("narrow");
        Tap("grow");
        Agree();
        Until(static () => The<GrowSceneBase>().AnimationState.Value == GrowAnimationState.CancelableProcess);
        Refuse("GetAllData", TapAnywhere);
        AwaitShow();
        Assert.True(model.IsSelectedDeckAllMax());

        Open(new CharacterGrowSceneArgs());
        Reach("CharacterGrow");
        Escape();
        See("CharacterGrowBulk");

        static long TotalExp() => User.CharacterList.ByCharacterId.Values.Sum(static character => character.Exp);
    }

    [Journey]
    public void Materials_that_are_gone_are_refused()
    {
        ChooseHero("level", "CharacterGrow");
        var (exp, stock) = (Hero.Exp, Usable(1).Model!.Material.Num);
        OnServer(player => Server.Get<Possessions>().TryTake(player, new Reward(ObjectCategory.CharacterGrowMaterial, 1, stock)));
        ExpectError("UseGrowMaterial");
        Tap(Usable(1));
        Tap("grow");
        Read("材料不足");
        Wait(1);
        Look("refused");
        Tap("ok");
        Reach("EquipGrowMenu");
        Tap("level");
        Reach("CharacterGrow");
        Assert.Equal(exp, Hero.Exp);
        Assert.DoesNotContain(All<GrowMaterialUsableElement>(), static element => element.Model?.Id == 1);
    }

    [Journey]
    public void Materials_are_for_somebody()
    {
        Open(new CharacterGrowSceneArgs());
        Reach("CharacterGrow");
        Tap(Usable(1));
        Read(Term.Character.WarnSelectGrowCharacter.GetTerm());
        Agree();
        Open(new CharacterSkillGrowSceneArgs());
        See("CharacterSkillGrow");
        Tap(Usable(12));
        Read(Term.Character.WarnSelectGrowCharacter.GetTerm());
        Agree();
    }

    [Journey]
    public void What_only_somebody_else_may_eat_is_no_material()
    {
        User.GrowMaterialList.ReplaceAllByResponse([new() { MaterialId = CakeForWarrior, Num = 1 }]);
        ChooseHero("level", "CharacterGrow");
        Read("點選材料");
        Tap("status");
        Reach("GrowCharacterSelect");
        Tap("Thumbnail", Array.FindIndex(The<CharacterListFramePresenter>().Characters, static other => other != Hero && other.Level < other.CurrentMaxLevel));
        Reach("CharacterGrow");
        Read(Term.Character.GrowMaterialIsEmpty.GetTerm());
        Look("nothing");
    }

    private static GrowMaterialUsableElement Usable(int id) => All<GrowMaterialUsableElement>().First(element => element.Model?.Id == id);

    /// <summary>Taps the title bar's way back while the server's answer is still to come.</summary>
    private static void GoBackDuring(string call, Action cause)
    {
        using var isTapped = new ManualResetEventSlim();
        var isHeld = false;
        Mishaps.Omen = name =>
        {
            if (name == call)
            {
                (Mishaps.Omen, isHeld) = (null, true);
                isTapped.Wait(TimeSpan.FromSeconds(30));
            }
        };
        cause();
        Until(() => isHeld);
        Tap("back");
        isTapped.Set();
    }

    private static void AwaitShow() => Until(static () => The<GrowSceneBase>().AnimationState.Value == GrowAnimationState.None);

    private void ChooseHero(string entry, string scene)
    {
        TapFooter("cardJob");
        Reach("EquipMenuTop");
        Tap("grow");
        See("EquipGrowMenu");
        Tap(entry);
        See(scene);
        Tap("status");
        See("GrowCharacterSelect");
        Tap("Thumbnail", Array.IndexOf(The<CharacterListFramePresenter>().Characters, Hero));
        See(scene);
    }
}

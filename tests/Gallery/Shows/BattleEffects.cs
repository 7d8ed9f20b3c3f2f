/*
 * Shows battle effects either side by side on a plain floor or over a battle background. Own and
 * Bundled turn short names into asset paths, Create loads and copies what a path names, and Lay or
 * Field puts the copies on the stage. Lay spreads them in rows of three, while Field leaves them
 * where their templates place them, in front of the scenery. GuildOpening does without both and
 * opens an empty world.
 */
using Solvane.Quorin.Areas.Battle.Components;
using Solvane.Quorin.Features.Effect;
using static Gallery.Stage;

namespace Gallery.Shows;

/// <summary>The effects of battles on the floor that they are seen against, three to a row.</summary>
internal static class BattleEffects
{
    /// <summary>
    /// Each name is also a folder under Effects/Battle. Plain has to stay first, because Spells
    /// skips the first entry.
    /// </summary>
    private static readonly string[] Elements = ["Plain", "Fire", "Water", "Thunder", "Light", "Dark"];

    /// <summary>
    /// Two effects for each of six elements and three more make 15, which fills the five rows that
    /// Lay centres on the floor.
    /// </summary>
    [Show("Battle/Blows", 0.07f, 0.14f, 0.24f, 0.4f)]
    private static void Blows() =>
        Lay([.. Elements.SelectMany(static element => Own($"{element}/Strike", $"{element}/Slash")), .. Own("Bite", "Claw", "Fire/Arrow")]);

    /// <summary>
    /// Five elements without Plain and ten more again make 15.
    /// </summary>
    [Show("Battle/Spells", 0.17f, 0.3f, 0.5f, 0.8f)]
    private static void Spells() =>
        Lay([.. Elements.Skip(1).SelectMany(static element => Own($"{element}/Spell")), .. Own("Quake", "Whirlwind", "Blizzard", "Firework", "Fire/Cast", "Water/Cast", "Light/Cast", "Poison", "Seal", "Rocket")]);

    [Show("Battle/Help", 0.17f, 0.35f, 0.6f, 0.9f)]
    private static void Help() => Lay(Own("Heal", "Mana", "Boost", "Cleanse", "Revival", "Tea", "Lotus", "Weaken", "Guard", "Dispel", "Fog", "Ink", "Taunt", "Dance", "Roar"));

    /// <summary>
    /// The statuses are listed from their folder, so one that is added there appears without a
    /// change here.
    /// </summary>
    [Show("Battle/Statuses", 1.2f, 1.6f)]
    private static void Statuses() => Lay([.. Own("Orbit", "Badge"), .. Resources.Folder.PathsFor(typeof(SceneObject), "Effects/Battle/Status")]);

    [Show("Battle/Events", 0.2f, 0.45f, 0.8f, 1.2f)]
    private static void Events() => Lay(
    [
        .. Bundled("commonsystemeffect", "SkillWaitState", "BossSpecialWaitState", "Raise", "Mystery", "StunBarrierBreakAllFire", "SummonMagicsquare", "DamageLinkLine"),
        .. Bundled("enemysystemeffect", "EnemyDestruction1", "GillGet", "GetTreasureGold", "GetTreasureSilver", "SummonEnemy", "DeathAura"),
        .. Bundled("rolespecial", "RoleSpecialAppearRed", "RoleSpecial_Bow"),
    ]);

    [Show("Battle/BossFall", 0.5f, 1.3f, 1.7f, 2, 2.7f)]
    private static void BossFall() => Field("Temple", Bundled("enemysystemeffect", "EnemyDestruction2"));

    [Show("Battle/Start", 0.2f, 0.7f, 1.35f)]
    private static void Start() => Field("Terrace", Bundled("questbattlefronteffect", "QuestStart"));

    [Show("Battle/Alarm", 0.3f, 0.85f)]
    private static void Alarm() => Field("Railway", Bundled("questbattlefronteffect", "BossAppear"));

    [Show("Battle/Victory", 0.4f, 1.5f)]
    private static void Victory() => Field("Summit", Bundled("questbattlefronteffect", "QuestClear"));

    [Show("Battle/Weather", 0.2f, 0.5f, 0.9f)]
    private static void Weather() => Field("Market", Own("LanternRain", "GreatCut"));

    [Show("Battle/GuildEnd", 0.2f, 0.7f)]
    private static void GuildEnd() => Field("Guild", Bundled("guildbattlefronteffect", "BattleEnd"));

    [Show("Battle/GuildClimax", 0.3f, 0.85f, 1.6f)]
    private static void GuildClimax() => Field("Guild", Bundled("guildbattlefronteffect", "GuildBattleEndCount_2"));

    [Show("Battle/GuildBonus", 0.2f, 0.7f)]
    private static void GuildBonus() => Field("Guild", Bundled("guildbattlefronteffect", "GuildBattleBonusCount"));

    [Show("Battle/GuildDamage", 0.2f, 0.7f)]
    private static void GuildDamage() => Field("Guild", Bundled("guildbattlefronteffect", "GuildBattleDamageUp"));

    [Show("Battle/GuildBoost", 0.2f, 0.7f)]
    private static void GuildBoost() => Field("Guild", Bundled("guildbattlefronteffect", "GuildBattleSPSkillUp_2"));

    [Show("Battle/GuildOpening", 0.2f, 0.7f, 1.5f, 2.2f)]
    private static void GuildOpening()
    {
        OpenWorld(8);
        // The path is written out in full, as this is a single effect that needs its own sorting
        // offset, higher than the one Field gives.
        Create("assetdefinitiontargets_guildbattlefronteffect/VfxGuildBattleStartSlideIn").GetComponent<EffectController>()!.SortingOrderOffset = 8000;
    }

    private static IEnumerable<string> Own(params string[] names) => names.Select(static name => $"Effects/Battle/{name}");

    /// <summary>
    /// Names are given without their prefix: group rolespecial and RoleSpecial_Bow make
    /// assetdefinitiontargets_rolespecial/VfxRoleSpecial_Bow.
    /// </summary>
    private static IEnumerable<string> Bundled(string group, params string[] names) => names.Select(name => $"assetdefinitiontargets_{group}/Vfx{name}");

    /// <summary>
    /// Looks in the main content first and in the bundles only when nothing is found there, so a
    /// path in both comes from the main content. One in neither throws.
    /// </summary>
    private static SceneObject Create(string path) => (Resources.Load<SceneObject>(path) ?? Bundles.Load<SceneObject>(path))!.Copy();

    /// <summary>
    /// Opened at the first path that the main content lacks, then kept for later ones. The main
    /// folder is added so that lookups can reach it from here too.
    /// </summary>
    private static ContentFolder Bundles => field ??= new(Path.Combine(Resources.ContentRoot, "bundles")) { Others = [Resources.Folder] };

    private static void Lay(IEnumerable<string> paths)
    {
        OpenWorld(12).BackgroundColor = Color.Parse("#E6C8A8");
        // The paths are read lazily, so each effect is created and placed before the next one is
        // loaded.
        foreach (var (i, effect) in paths.Select(Create).Index())
        {
            // An effect without these settings compares as false and isn't lowered.
            var standsOnFloor = effect.GetComponent<ActorEffectSettings>()?.GeneratePosition == GeneratePosition.Bottom;
            // For i = 4 the place is (0, 4.7), or (0, 3.3) for one that starts at the feet. The
            // fifth row lies at y = -9.4; a sixteenth effect would go below it, to -14.1.
            effect.Transform.Position = new((i % 3 * 4.4f) - 4.4f, 9.4f - (i / 3 * 4.7f) - (standsOnFloor ? 1.4f : 0), 0);
        }
    }

    /// <summary>
    /// The scenery names a prefab that has to carry a BattleBackground; without one this throws.
    /// </summary>
    private static void Field(string scenery, IEnumerable<string> paths)
    {
        OpenWorld(8);
        var background = Create($"Prefabs/Battle/Backgrounds/{scenery}").GetComponent<BattleBackground>()!;
        background.Initialize(8, cloneTemplate: true);
        background.HideInvisibles();
        foreach (var effect in paths.Select(Create))
        {
            // Lifts the effect in the sorting order, so the scenery doesn't cover it. Unlike in
            // Lay, each effect needs an EffectController here.
            effect.GetComponent<EffectController>()!.SortingOrderOffset = 3000;
        }
    }
}

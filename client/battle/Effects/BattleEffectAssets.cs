/*
 * Turns a group and a name, or an effect number, into a handle for an effect template. The group
 * methods differ only in the group they pass to Get, which builds the path; ById goes through the
 * effect master instead. BattleVisual uses ById when it shrinks or drops the pools of members who
 * leave.
 */
using Solvane.Quorin.Data.Effect;
using Talmet.Quorin.Asset;

namespace Solvane.Quorin.Areas.Battle.Scripts.Effect;

/// <summary>The effect templates of battles, by their group and name.</summary>
public static class BattleEffectAssets
{
    /// <summary>
    /// Has a fixed path outside the groups, so it skips Get and its prefix.
    /// </summary>
    public static QuorinDynamicAsset<SceneObject> SummonText => AssetDefinitions.Get<SceneObject>("Prefabs/Battle/Summon/SummonText/VfxSummonText");

    public static QuorinDynamicAsset<SceneObject> Common(string name) => Get("commonsystemeffect", name);

    public static QuorinDynamicAsset<SceneObject> Enemy(string name) => Get("enemysystemeffect", name);

    public static QuorinDynamicAsset<SceneObject> QuestFront(string name) => Get("questbattlefronteffect", name);

    public static QuorinDynamicAsset<SceneObject> ColosseumFront(string name) => Get("colosseumfronteffect", name);

    public static QuorinDynamicAsset<SceneObject> GuildFront(string name) => Get("guildbattlefronteffect", name);

    public static QuorinDynamicAsset<SceneObject> Training(string name) => Get("trainingbattleeffect", name);

    public static QuorinDynamicAsset<SceneObject> RoleSpecial(string name) => Get("rolespecial", name);

    public static QuorinDynamicAsset<SceneObject> BossEscape(string name) => Get("bossescape", name);

    /// <summary>The effect that timelines and status effects name by its number.</summary>
    public static QuorinDynamicAsset<SceneObject> ById(int effectId) =>
        VisualEffectAssetMasterCache.ByEffectId[effectId].Asset.ToQuorinDynamicAsset<SceneObject>();

    /// <summary>
    /// Common("x") asks for "assetdefinitiontargets_commonsystemeffect/x"; the name is put in as
    /// given, with no check.
    /// </summary>
    private static QuorinDynamicAsset<SceneObject> Get(string group, string name) => AssetDefinitions.Get<SceneObject>($"assetdefinitiontargets_{group}/{name}");
}

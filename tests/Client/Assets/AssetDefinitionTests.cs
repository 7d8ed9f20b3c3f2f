using Solvane.Quorin.Core;
using Talmet.Quorin.Asset;

namespace Client.Tests.Assets;

public sealed class AssetDefinitionTests
{
    [Fact]
    public void Bundle_assets_know_their_bundle_and_path()
    {
        var asset = AssetDefinitions.Get<SceneObject>("number04/Selector");
        Assert.Equal(
            (QuorinDynamicAssetType.AssetBundle, "number04", "Assets_ExternalResources_Textures_Battle_Numbers_Number04_Selector", "Assets/ExternalResources/Textures/Battle/Numbers/Number04/Selector.prefab"),
            (asset.AssetType, asset.AssetBundleName, asset.AssetName, asset.AssetPath));
        Assert.Contains("_Tutorial_", AssetDefinitions.Get<Sprite>("textures_guildbattlerankingevent_parts/logo_rankingbattle").AssetName);
        Assert.EndsWith("_Texture_VfxGlowCircle092_2", AssetDefinitions.Get<Sprite>("assetdefinitiontargets_commonsystemeffect/Texture/VfxGlowCircle092 2").AssetName);
    }

    [Fact]
    public void Built_in_assets_are_known_by_their_resource_path()
    {
        Assert.Equal("CampUITransitionBack.Current", AssetDefinitions.Get<SceneObject>("Prefabs/Animations/CampUITransitionBack.Current").AssetName);
        Assert.Null(AssetDefinitions.Get<SceneObject>("Spine/Avatar/Avatar").AssetBundleName);
        Assert.Throws<KeyNotFoundException>(() => AssetDefinitions.Get<Sprite>("Spine/Avatar/Avatar"));
    }

    [Fact]
    public void The_table_is_whole()
    {
        Assert.Equal(1065, AssetDefinitions.All.Count);
        Assert.Equal(1065, AssetDefinitions.All.DistinctBy(asset => asset.AssetPath).Count());
        Assert.Equal(928, AssetDefinitions.All.Count(asset => asset.AssetType == QuorinDynamicAssetType.AssetBundle));
    }
}

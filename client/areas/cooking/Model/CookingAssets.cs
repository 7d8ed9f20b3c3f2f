/*
 * Loads the kitchen's sprites and prefabs by name or rank. The public methods pair a bundle name
 * with a path below one common folder and leave the rest to Load, which asks QuorinDynamicAsset
 * for that file. Bundle and path have to fit together, and the result may be null, so callers have
 * to check it before use.
 */
using Talmet.Quorin.Asset;

namespace Solvane.Quorin.Areas.Cooking.Scripts;

/// <summary>The pictures, figures and effects of the kitchen, which come from the server.</summary>
internal static class CookingAssets
{
    public static IObservable<Sprite?> PotAsync(string name) => Load<Sprite>("textures_cooking_pot", $"Textures/Cooking/Pot/{name}.tga");

    public static IObservable<Sprite?> HeaderAsync(string name) => Load<Sprite>("textures_cooking_header", $"Textures/Cooking/Header/{name}.tga");

    public static IObservable<Sprite?> TreasureAsync(int rank) => Load<Sprite>("textures_shared_icons_treasure", $"Textures/Shared/Icons/Treasure/{rank}.tga");

    public static IObservable<Sprite?> BackgroundAsync() => Load<Sprite>("textures_background_cooking", "Textures/Background/Cooking/bg_cooking.tga");

    public static IObservable<Sprite?> UnionEmblemAsync() => Load<Sprite>("associationembrem", "Textures/Association/AssociationEmbrem/association_rank_49.tga");

    public static IObservable<SceneObject?> StageEffectAsync(string name) => Load<SceneObject>("effects_cooking_mainscene", $"Effects/Cooking/MainScene/{name}.prefab");

    public static IObservable<SceneObject?> MealAsync() => Load<SceneObject>("effects_cooking", "Effects/Cooking/CookingEatAnimation.prefab");

    public static IObservable<SceneObject?> EaterAsync(string name) => Load<SceneObject>("spine_cooking_virarir", $"Spine/Cooking/Virarir/{name}.prefab");

    public static IObservable<SceneObject?> FaceAsync() => Load<SceneObject>("spine_cooking_icondidezu", "Spine/Cooking/iconDidezu/icon_didezu.prefab");

    /// <summary>
    /// The common folder is put in front here, so callers pass only what follows it: PotAsync with
    /// the name a asks for Assets/ExternalResources/Textures/Cooking/Pot/a.tga.
    /// </summary>
    private static IObservable<T?> Load<T>(string bundle, string file)
        where T : class => QuorinDynamicAsset.InBundle<T>(bundle, $"Assets/ExternalResources/{file}").LoadAsync();
}

/*
 * Builds the path and the bundle name for each asset that the quest area map loads on demand,
 * taking the edit data from one fixed bundle and boss objects and release banners from a bundle
 * named after the asset's folder.
 */
using Solvane.Quorin.Areas.Quest.Components.AreaMap;
using Solvane.Share.Responses.Quest;

namespace Solvane.Quorin.Areas.Quest.Scripts.AreaMap;

public sealed class AreaMapDynamicAsset(MainQuestAreaMapAssetPathResponse paths) : MapDynamicAsset("quest_areamap", paths.SpriteBasePath, paths.EffectBasePath)
{
    public IObservable<AreaMapEditDataAsset?> MapEditDataLoadAsync(int areaId) => Load<AreaMapEditDataAsset>($"{paths.EditDataBasePath}{areaId}.asset", "data_quest_areamap");

    public IObservable<SceneObject?> MapBossLoadAsync(string assetPath) => Load<SceneObject>(Format(paths.BossBasePath, assetPath), BundleOf("boss", assetPath));

    public IObservable<SceneObject?> ChapterReleaseLoadAsync(int worldId, int chapter) => LoadBanner("chapterrelease", paths.ChapterReleaseBasePath, worldId, chapter);

    public IObservable<SceneObject?> SectionReleaseLoadAsync(int areaId, int sectionNo) => LoadBanner("sectionrelease", paths.SectionReleaseBasePath, areaId, sectionNo);

    /// <summary>Each folder of a kind is a bundle.</summary>
    private static string BundleOf(string kind, string path) => $"quest_areamap_{kind}_{Path.GetFileName(Path.GetDirectoryName(path))!.ToLowerInvariant()}";

    private static IObservable<SceneObject?> LoadBanner(string kind, string basePath, int id, int number)
    {
        // The id is passed twice, ahead of the number, so the base path must be a pattern that
        // takes them in that order and has no extension.
        var path = Format($"{basePath}.prefab", id, id, number);
        // The bundle comes from the formatted path: x/Area12/y.prefab of the kind sectionrelease
        // gives quest_areamap_sectionrelease_area12.
        return Load<SceneObject>(path, BundleOf(kind, path));
    }
}

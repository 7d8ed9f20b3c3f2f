using Solvane.Quorin.Areas.Quest.Components.WorldMap;
using Solvane.Share.Responses.Quest;

namespace Solvane.Quorin.Areas.Quest.Scripts.WorldMap;

public sealed class WorldMapDynamicAsset(MainQuestWorldMapAssetPathResponse paths) : MapDynamicAsset("quest_worldmap", paths.SpriteBasePath, paths.EffectBasePath)
{
    public IObservable<WorldMapEditDataAsset?> MapEditDataLoadAsync(int worldId) => Load<WorldMapEditDataAsset>(Format($"{paths.EditDataBasePath}.asset", worldId), "data_quest_worldmap");

    public IObservable<Sprite?> ChapterNumberLoadAsync(int chapter) => Load<Sprite>(Format($"{paths.ChapterNumberBasePath}.tga", chapter), "quest_worldmap_chapternumber");

    public IObservable<Sprite?> ChapterNameLoadAsync(int worldId, int chapter) =>
        Load<Sprite>(Format($"{paths.ChapterNameBasePath}.tga", worldId, chapter), $"quest_worldmap_chaptername_{worldId}");
}

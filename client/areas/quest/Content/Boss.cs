using Solvane.Quorin.Data.Quest;

namespace Solvane.Quorin.Areas.Quest.Scripts.Content;

/// <summary>The strongest enemy of a quest.</summary>
public sealed class Boss
{
    private const string Pictures = "Assets/ExternalResources/Textures/Quest/TopEnemyImages";

    /// <summary>The battles of the tutorial aren't those of their quests.</summary>
    private static readonly Dictionary<MainTutorialStatus, (string Name, Elements Element, string Picture)> tutorialBosses = new()
    {
        [MainTutorialStatus.Battle2] = ("大天燈魚", Elements.Fire, "SkyLanternFishKing"),
        [MainTutorialStatus.Battle3] = ("霧猴王", Elements.Water, "FogMonkeyKing"),
        [MainTutorialStatus.Battle4] = ("鎮宅瓦貓", Elements.Light, "RoofCatKing"),
    };

    public ReactiveProperty<string> Name { get; } = new("");

    public ReactiveProperty<Sprite?> BossSprite { get; } = new();

    public ReactiveProperty<Elements> Element { get; } = new();

    /// <summary>Gives one value when the picture is there.</summary>
    public IObservable<Unit> ResetAsync(IBattleQuestMasterResponse quest)
    {
        var (name, element, picture) = (quest.TopEnemyName, quest.TopEnemyElement, quest.TopEnemyImage);
        if (tutorialBosses.TryGetValue(ApplicationContext.Current.Tutorial!.MainTutorialStatus, out var boss))
        {
            (name, element) = (boss.Name, boss.Element);
            picture = new() { AssetBundleName = $"textures_quest_topenemyimages_{boss.Picture}_00", AssetPath = $"{Pictures}/{boss.Picture}_01.tga" };
        }

        return picture.LoadSpriteAsync().Do(sprite => (Name.Value, Element.Value, BossSprite.Value) = (name, element, sprite)).ToUnit();
    }
}

/*
 * Loads the name, element and picture of a quest's top enemy into reactive properties that
 * BossPresenter shows. ResetAsync starts from the quest's own values, replaces them if the
 * tutorial stands at one of the listed battles, and sets all three properties together once the
 * sprite has loaded, so the previous boss stays until then.
 */
using Solvane.Quorin.Data.Quest;

namespace Solvane.Quorin.Areas.Quest.Scripts.Content;

/// <summary>The strongest enemy of a quest.</summary>
public sealed class Boss
{
    private const string Pictures = "Assets/ExternalResources/Textures/Quest/TopEnemyImages";

    /// <summary>The battles of the tutorial aren't those of their quests.</summary>
    private static readonly Dictionary<MainTutorialStatus, (string Name, Elements Element, string Picture)> tutorialBosses = new()
    {
        [MainTutorialStatus.Battle2] = ("奇美拉亞種", Elements.Fire, "301410"),
        [MainTutorialStatus.Battle3] = ("炎哥布林", Elements.Fire, "100111"),
        [MainTutorialStatus.Battle4] = ("奇美拉", Elements.Dark, "300210"),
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
            // The bundle's name swaps the last two digits for 00, while the path keeps the full
            // number: 301410 lies in the bundle ending in 301400, as 301410.tga.
            picture = new() { AssetBundleName = $"textures_quest_topenemyimages_{boss.Picture[..^2]}00", AssetPath = $"{Pictures}/{boss.Picture}.tga" };
        }

        return picture.LoadSpriteAsync().Do(sprite => (Name.Value, Element.Value, BossSprite.Value) = (name, element, sprite)).ToUnit();
    }
}

using Solvane.Quorin.Areas.Deck.Scenes;
using Solvane.Quorin.Areas.Menu.Scenes;

namespace Solvane.Quorin.Areas.Camp.Scripts.Common;

public sealed class CardJobButton : FooterButton
{
    public override CampTopLevelScene TopLevelScene => CampTopLevelScene.CardJob;

    public override IObservable<Unit> Navigation() => Service.NavigateAsync(new EquipMenuTopSceneArgs(UnloadResourcesAsync), SceneStackOperation.Clear);

    public override IObservable<Unit> InvokeContextMenu() => Open("CampUIFooterCardJobButton", HorizontalAlignment.Center,
        ("編成", "FooterParty", static () => Service.NavigateAsync(new DeckEditSceneArgs(), SceneStackOperation.Clear)),
        ("強化&進化", "LevelUp", static () => Service.NavigateAsync(new EquipGrowMenuSceneArgs(), SceneStackOperation.Clear)),
        ("持有一覽", "MenuBag", static () => Service.NavigateAsync(new EquipListMenuSceneArgs(), SceneStackOperation.Clear)));

    protected override bool GetLockedState() => ApplicationContext.Current.Tutorial!.MainTutorialStatus < MainTutorialStatus.CharacterGrow;
}

using Solvane.Quorin.Areas.Camp.Scripts.Common;
using Solvane.Quorin.Areas.Deck.Scenes;
using Solvane.Quorin.Areas.Home.Scenes;
using Solvane.Quorin.Areas.Tutorial.Scripts;
using Solvane.Quorin.Features.UI.Loadings;

namespace Solvane.Quorin.Areas.Menu.Scenes;

/// <summary>Where the footer's party button leads.</summary>
public sealed class EquipMenuTopScene : EquipMenuSceneBase
{
    [Stored]
    public Button EditButton { get; set; } = null!;

    [Stored]
    public Button GrowButton { get; set; } = null!;

    [Stored]
    public Button EquipButton { get; set; } = null!;

    public override CampTopLevelScene TopLevelScene => CampTopLevelScene.CardJob;

    public override bool HasTitlebar => false;

    protected override IEnumerable<(Button, Func<SceneArgsBase>)> Entries =>
    [
        (EditButton, static () => new DeckEditSceneArgs()),
        (GrowButton, static () => new EquipGrowMenuSceneArgs()),
        (EquipButton, static () => new EquipListMenuSceneArgs()),
    ];

    private TutorialEquipMenuManager Lessons => field ??= new(this);

    public override IObservable<Unit> Enter(NavigationOptions options) => base.Enter(options).SelectMany(_ =>
    {
        var args = RawArg as EquipMenuTopSceneArgs;
        var loading = Tutorial.IsMainTutorialEnd ? args?.LoadingDisplay : LoadingDisplay.GetSceneChange();
        return (loading?.Hide() ?? Observable.ReturnUnit()).SelectMany(_ => args?.ResourceCleaner?.Invoke() ?? Observable.ReturnUnit());
    });

    public override void OnReady(NavigationOptions options)
    {
        base.OnReady(options);
        Lessons.ExecuteTutorial();
    }

    public override IObservable<Unit> GlobalBack(GlobalBackType backType) => NavigationService.Current.NavigateAsync(new HomeSceneArgs());

    protected override bool CanGlobalBackCore() => Tutorial.IsMainTutorialEnd;
}

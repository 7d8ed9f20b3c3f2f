using Solvane.Quorin.Areas.Menu.Scenes;
using Solvane.Quorin.Areas.Tutorial.Presenters;
using Solvane.Quorin.Areas.Tutorial.Scenes;

namespace Solvane.Quorin.Areas.Tutorial.Scripts;

/// <summary>Leads from the party's menu to the screen of the lesson that is due.</summary>
public sealed class TutorialEquipMenuManager(EquipMenuTopScene menu)
{
    private readonly ScreenLesson lesson = new(menu);

    public void ExecuteTutorial()
    {
        var steps = ApplicationContext.Current.Tutorial switch
        {
            { IsCharacterGrowTutorial: true } => ToGrowth(new("夥伴強化", "要讓夥伴變強，\n都從「強化＆進化」開始。", VerticalAlignment.Top)),
            { IsJobGrowTutorial: true } => ToGrowth(null),
            { MainTutorialStatus: MainTutorialStatus.CharacterDeckEdit } => ToDeck("編輯隊伍", "把剛強化好的夥伴\n加進隊伍吧！"),
            { IsAccessoryEditTutorial: true } => ToDeck("裝備飾品", "把剛做好的飾品\n戴上吧！"),
            _ => null,
        };
        if (steps is not null)
        {
            lesson.Begin(steps);
        }
    }

    private IObservable<Unit>[] ToGrowth(TutorialMessageBoxSceneArgs? words) =>
        [lesson.AskFor(() => menu.GrowButton, words), ScreenLesson.GoTo(static () => new EquipGrowMenuSceneArgs())];

    private IObservable<Unit>[] ToDeck(string title, string request) =>
    [
        lesson.Tell(new(title, "排隊伍、換飾品，\n都從「編隊」開始。", VerticalAlignment.Top), () => menu.EditButton),
        lesson.AskFor(() => menu.EditButton, new(title, request, VerticalAlignment.Top)),
        ScreenLesson.GoTo(static () => new TutorialDeckEditSceneArgs()),
    ];
}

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
            { IsCharacterGrowTutorial: true } => ToGrowth(new("角色強化", "所有強化均可\n從「強化＆進化」按鈕執行", VerticalAlignment.Top)),
            { IsJobGrowTutorial: true } => ToGrowth(null),
            { MainTutorialStatus: MainTutorialStatus.CharacterDeckEdit } => ToDeck("編輯牌組", "試著將剛剛獲得已強化的角色\n加進牌組裡吧"),
            { IsAccessoryEditTutorial: true } => ToDeck("飾品的編輯", "試著將剛剛生產、合成的飾品\n加進牌組裡吧"),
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
        lesson.Tell(new(title, "所有編成均可\n從「編成」按鈕執行", VerticalAlignment.Top), () => menu.EditButton),
        lesson.AskFor(() => menu.EditButton, new(title, request, VerticalAlignment.Top)),
        ScreenLesson.GoTo(static () => new TutorialDeckEditSceneArgs()),
    ];
}

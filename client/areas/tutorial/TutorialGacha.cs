using Solvane.Quorin.Areas.Camp.Scripts.Common;
using Solvane.Quorin.Areas.Gacha.Presenters;
using Solvane.Quorin.Areas.Gacha.Presenters.GachaTop;
using Solvane.Quorin.Areas.Gacha.Scenes;
using Solvane.Quorin.Areas.Tutorial.Presenters;

namespace Solvane.Quorin.Areas.Tutorial.Scripts;

/// <summary>The lesson on summoning: the free draw, and after it the way to the party.</summary>
public sealed class TutorialGacha(Component scene, GachaPanelCollectionPresenter panels)
{
    private readonly ScreenLesson lesson = new(scene);

    public enum TutorialGachaNavigatePattern
    {
        None = 0,
        ExecuteGacha = 10,
        End = 99,
    }

    public static bool IsTutorial => Tutorial.IsGachaTutorial;

    private static UserTutorialModel Tutorial => ApplicationContext.Current.Tutorial!;

    private GachaButtonPresenter DrawButton => panels.TutorialGachaPanelPresenter!.Buttons.TutorialGachaButtonPresenter!;

    public void NavigateTutorial()
    {
        if (Tutorial.GachaNavigatePattern == TutorialGachaNavigatePattern.End)
        {
            lesson.Begin(
                ScreenLesson.Done(),
                Observable.Defer(Footer.Instance.CardJobButton.UnlockAsync),
                lesson.AskFor(static () => ScreenLesson.Footer.CardJobButton, new("角色強化", "趕快試著將獲得的角色\n進行強化吧", VerticalAlignment.Center)),
                ScreenLesson.Advance());
            return;
        }

        Tutorial.GachaNavigatePattern = TutorialGachaNavigatePattern.ExecuteGacha;
        lesson.Begin(
            ScreenLesson.Until(() => panels.TutorialGachaPanelPresenter?.Buttons.TutorialGachaButtonPresenter is not null),
            lesson.AskFor(() => DrawButton.Button, new("抽卡", "初次轉蛋免費，\n確定要抽轉蛋嗎", VerticalAlignment.Bottom)),
            ScreenLesson.Do(() =>
            {
                Tutorial.GachaNavigatePattern = TutorialGachaNavigatePattern.End;

                // Who closes the game amid the show needn't summon again.
                DrawButton.Model.DrawGacha().Where(static _ => NavigationService.Current.CurrentScene.Value is GachaEffectScene).Subscribe(static _ => Tutorial.EndMainTutorialStep());
            }));
    }
}

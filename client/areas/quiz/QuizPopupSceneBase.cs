/*
 * Gives quiz popups a shared title and prize display. InitializeCore binds the icon to the
 * reactive prize, so ShowQuiz only has to set its value.
 */
using Assets.Scripts.Areas.Quiz.Scripts;
using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Quorin.Features.SolvaneObject;

namespace Assets.Scripts.Areas.Quiz.Scenes;

/// <summary>A popup before or after a quiz, with its title and its prize.</summary>
public abstract class QuizPopupSceneBase<TArgs> : ArgumentPopupSceneBase<TArgs>
    where TArgs : PopupSceneArgsBase
{
    private readonly ReactiveProperty<ISolvaneObject?> prize = new();

    [Stored]
    public TextElement TitleText { get; set; } = null!;

    [Stored]
    public SolvaneObjectIconPresenter CompRewardIcon { get; set; } = null!;

    [Stored]
    public TextElement CompRewardText { get; set; } = null!;

    protected override bool CanGlobalBackCore() => false;

    protected override void InitializeCore() => CompRewardIcon.Initialize(prize, SceneShared);

    protected void ShowQuiz(QuizModel model)
    {
        // Only the first of the rewards is shown. Without any, the value is null and the text
        // below becomes empty.
        prize.Value = model.CompRewards.FirstOrDefault();
        (TitleText.Text, CompRewardText.Text) = (model.Master.Title, prize.Value?.NameWithNumText ?? "");
    }
}

using Solvane.Quorin.Areas.Character.Scenes;
using Solvane.Quorin.Areas.Character.Scripts;
using Solvane.Quorin.Areas.Tutorial.Presenters;
using Solvane.Quorin.Areas.Tutorial.Scenes;
using Solvane.Quorin.Areas.User.Scripts;
using Solvane.Quorin.Features.Effect;
using Solvane.Share.Responses.Character;
using static Solvane.Quorin.Areas.Tutorial.Presenters.ScreenLesson;

namespace Solvane.Quorin.Areas.Tutorial.Scripts;

/// <summary>The lesson on raising a character. It only pretends; the server gives the experience when the lesson ends.</summary>
public sealed class TutorialCharacterGrow(CharacterGrowScene scene)
{
    private const int GlowOrder = 1301;

    private readonly ScreenLesson lesson = new(scene);
    private readonly GrowMaterial[] own = [.. User.GrowMaterialList.All];

    public static bool CanNavigateTutorial => ApplicationContext.Current.Tutorial!.IsCharacterGrowTutorial;

    private static UserModel User => ApplicationContext.Current.User;

    private CharacterGrowSingle Model => scene.CharacterGrow;

    /// <summary>First a character is chosen on another screen; the rest follows when the player is back.</summary>
    public void NavigateTutorial() => lesson.Skippable().Begin(Model.Character is null ? Choose() : Grow());

    public IObservable<(int Count, bool Result)> GrowExecute()
    {
        User.CharacterList.ReplaceOrAdd([Model.CharacterAfter!]);
        User.GrowMaterialList.ReplaceAll(own);
        return Observable.Return((TutorialConstants.CharacterGrowUseMaterials.Values.Sum(), false));
    }

    private static TutorialMessageBoxSceneArgs Say(string body, VerticalAlignment position = VerticalAlignment.Center) => new("角色強化", body, position);

    /// <summary>Shows these in the place of the player's own.</summary>
    private void LendMaterials(params GrowMaterialResponse[] materials)
    {
        User.GrowMaterialList.ReplaceAllByResponse(materials);
        Model.ResetMaterials();
    }

    private static void Glow(Component material)
    {
        var glow = Resources.Load<EffectController>("Effects/Growth/MaterialGlow")!.Copy(material.Transform);
        (glow.SortingLayer, glow.SortingOrderOffset) = (SortingLayer.TutorialUI, GlowOrder);
        glow.Play();
    }

    private bool IsUsedUp() => Model.Materials.All(static material => material.UsableNum.Value == 0) || Model.CharacterAfter!.Level == Model.CharacterAfter.CurrentMaxLevel;

    private IObservable<Unit>[] Choose() =>
    [
        Do(() => LendMaterials()),
        Do(static () => UserTutorialModel.AddMainTutorialStatusHistory(MainTutorialDetailStatus.CharacterGrow)),
        lesson.AskFor(() => scene.StatusPresenter.StatusTapArea, Say("選擇剛剛獲得的角色吧", VerticalAlignment.Bottom)),
        Do(static () => GrowCharacterSelectScene.OpenAsync(CharacterGrowCategory.Normal, null).Subscribe()),
    ];

    private IObservable<Unit>[] Grow() =>
    [
        Do(() => LendMaterials([.. TutorialConstants.CharacterGrowUseMaterials.Select(static material => new GrowMaterialResponse { MaterialId = material.Key, Num = material.Value })])),
        lesson.Tell(Say("使用這些燈芯和燈油，\n試著進行強化吧", VerticalAlignment.Bottom), () => scene.UsableElemRoot),
        Do(() => Array.ForEach([scene.UsableElemList[0], scene.UsableElemList[1]], Glow)),
        lesson.LetUse(
            () => [scene.UsableElemRoot],
            Until(IsUsedUp),
            Say("燈芯和燈油可以透過\n點擊或長按方式投入，\n把所有燈芯和燈油都試著投入進去吧", VerticalAlignment.Top)),
        lesson.AskFor(() => scene.GrowExecButton.Button, Say("投入結束，\n進行強化吧")),
        Do(() => Model.OnLongTapMaterial.Value = false),
        Observable.Defer(scene.ExecuteGrow),
        Until(() => scene.AnimationState.Value == GrowAnimationState.None),
        lesson.Tell(Say("角色還可以透過通關任務\n提升等級")),
        lesson.LeadOn(TutorialSummaryPopupType.CharacterGrow, static () => Footer.CardJobButton, new("牌組編成", "為了在戰鬥中使用此角色，\n請編進牌組裡吧", VerticalAlignment.Center)),
    ];
}

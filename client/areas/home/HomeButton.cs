using Solvane.Quorin.Areas.Gacha.Scenes;
using Solvane.Quorin.Areas.Home.Scenes;
using Solvane.Quorin.Areas.Mission.Scenes;
using Solvane.Quorin.Areas.Quest.Scenes;
using Solvane.Quorin.Areas.Quest.Scripts;

namespace Solvane.Quorin.Areas.Camp.Scripts.Common;

public sealed class HomeButton : FooterButton
{
    public override CampTopLevelScene TopLevelScene => CampTopLevelScene.Home;

    public override IObservable<Unit> Navigation() =>
        Service.NavigateAsync(new HomeSceneArgs(UnloadResourcesAsync), SceneStackOperation.Clear).SelectMany(_ => base.Navigation());

    public override IObservable<Unit> InvokeContextMenu() => Open("CampUIFooterHomeButton", HorizontalAlignment.Left,
        ("每日任務", "MenuDaily", static () => Service.NavigateAsync(new MissionSceneArgs(), SceneStackOperation.Clear)),
        ("抽卡", "FooterSummon", static () => Service.NavigateAsync(new GachaTopSceneArgs(), SceneStackOperation.Clear)),
        ("活動", "MenuEvent", static () => Service.NavigateAsync(new EventQuestSelectionSceneArgs(withFetch: true), SceneStackOperation.Clear)),
        ("任務", "FooterQuest", static () => QuestContext.NavigateQuestAsync(QuestAreaMapCalledFrom.Home)));

    protected override bool GetLockedState() => ApplicationContext.Current.Tutorial!.MainTutorialStatus < MainTutorialStatus.FirstGacha;
}

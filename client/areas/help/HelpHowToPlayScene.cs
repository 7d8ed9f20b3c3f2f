using Solvane.Quorin.Areas.Camp.Scenes;
using Solvane.Quorin.Areas.Camp.Scripts.Common;
using Solvane.Quorin.Areas.Menu.Presenters;
using Talmet.Core;

namespace Solvane.Quorin.Areas.Menu.Scenes;

public class HelpHowToPlaySceneArgs() : SceneArgsBase(SceneNames.HelpHowToPlay);

/// <summary>How to play, chapter by chapter.</summary>
public class HelpHowToPlayScene : CampSceneBase
{
    private readonly ReactiveProperty<DateTime> now = new(SystemClock.Now);

    [Stored]
    public HelpHowToPlayPresenter HelpHowToPlayPresenter { get; set; } = null!;

    public override CampTopLevelScene TopLevelScene => CampTopLevelScene.Keep;

    public override IObservable<Unit> AdaptAsync(bool stayVisible, NavigationOptions options)
    {
        now.Value = SystemClock.Now;
        return base.AdaptAsync(stayVisible, options);
    }

    protected override void InitializeCore() => HelpHowToPlayPresenter.Initialize(new(now), SceneShared);
}

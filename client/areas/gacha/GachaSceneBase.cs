using Solvane.Quorin.Areas.Camp.Scenes;
using Solvane.Quorin.Areas.Camp.Scripts.Common;
using Solvane.Quorin.Features.Movies;
using Solvane.Quorin.Features.Render;

namespace Solvane.Quorin.Areas.Gacha.Scenes;

/// <summary>A screen before the temple where lanterns are lit. It draws its own title bar.</summary>
public abstract class GachaSceneBase : CampSceneBase
{
    public override CampTopLevelScene TopLevelScene => CampTopLevelScene.Keep;

    public override bool HasTitlebar => false;

    public override bool HasUniqueBackButton => true;

    public override IEnumerable<SceneArgsBase> RequiredScenes => base.RequiredScenes.Append(new GachaBackgroundSceneArgs(whiteBackground: false));

    protected override IObservable<Unit> ArriveAsync(Arrival arrival) =>
        arrival == Arrival.Anew ? BackgroundSetter.LoadAsync(this, "textures_background_gacha/GachaBackground") : Observable.ReturnUnit();
}

/// <summary>A screen on the way of a draw. It fills the window, and there is no way back from it.</summary>
public abstract class GachaDrawSceneBase : GachaSceneBase
{
    protected const string GachaResultMovieFileName = "gmv_result_background.usm";

    private SolvaneMoviePlayer? moviePlayer;

    /// <summary>Shows a movie behind everything.</summary>
    [Stored]
    public Graphic? Background { get; set; }

    public override CampTopLevelScene TopLevelScene => CampTopLevelScene.None;

    public override bool HasHeader => false;

    public override bool HasFooter => false;

    public override bool HasFooterButtons => false;

    public override bool HasUniqueBackButton => false;

    public override bool UseDefaultTransitionAnimation => false;

    public override IObservable<Unit> GlobalBack(GlobalBackType backType) => Observable.ReturnUnit();

    public override IObservable<Unit> Enter(NavigationOptions options)
    {
        if (Background is not null)
        {
            moviePlayer ??= SolvaneMoviePlayerForUI.Create(Background, useOriginalMaterial: false).AddTo(LifetimeDisposables);
            moviePlayer.SetParameters(GachaResultMovieFileName, isLoop: true, statusBarVisible: true);
            moviePlayer.Play();
        }

        return base.Enter(options);
    }

    public override IObservable<Unit> Leave(NavigationOptions options)
    {
        moviePlayer?.Stop();

        return base.Leave(options);
    }
}

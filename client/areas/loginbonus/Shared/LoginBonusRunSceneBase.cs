using Solvane.Quorin.Areas.LoginBonus.Presenters;
using Solvane.Quorin.Areas.LoginBonus.Scripts;
using Solvane.Quorin.Features.SolvaneObject;

namespace Solvane.Quorin.Areas.LoginBonus.Scenes;

/// <summary>Presents a run of days under a title: what today brings, and what comes next.</summary>
public abstract class LoginBonusRunSceneBase : LoginBonusSceneBase
{
    [Stored]
    public LoginBonusCurrentAndNextItemPresenter CurrentAndNextItemPresenter { get; set; } = null!;

    [Stored]
    public ImageElement TopL { get; set; } = null!;

    [Stored]
    public ImageElement TopR { get; set; } = null!;

    [Stored]
    public ImageElement Title { get; set; } = null!;

    [Stored]
    public ImageElement Chara { get; set; } = null!;

    [Stored]
    public ObservableLongPointerDownTrigger SkipOrCloseButton { get; set; } = null!;

    protected override ObservableLongPointerDownTrigger CloseArea => SkipOrCloseButton;

    protected void ShowRun(ISolvaneObject current, ISolvaneObject? next, IObservable<Sprite?> title, IObservable<Sprite?> chara)
    {
        Show(LoginBonusAssets.GetFrameTopSpriteAsync(), TopR, TopL);
        Show(title, Title);
        Show(chara, Chara);
        CurrentAndNextItemPresenter.Initialize((current, next), SceneShared);
    }
}

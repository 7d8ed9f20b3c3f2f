using Solvane.Quorin.Areas.Camp.Scenes;
using Solvane.Quorin.Areas.Camp.Scripts.Common;
using Solvane.Quorin.Areas.Character.Scripts;
using Solvane.Quorin.Features.Audio;

namespace Solvane.Quorin.Areas.Character.Scenes;

/// <summary>A screen that belongs to one character alone, without the hub's bars.</summary>
public abstract class CharacterDetailBase : CampSceneBase
{
    public override CampTopLevelScene TopLevelScene => CampTopLevelScene.Keep;

    public override bool HasHeader => false;

    public override bool HasFooter => false;

    public override bool HasFooterButtons => false;

    public override bool HasTitlebar => false;

    public override bool HasUniqueBackButton => true;

    /// <summary>Below the name.</summary>
    public override Thickness? PlaceForPower => new(0, 84, 0, 0);

    public override IObservable<Unit> OnCompletedLoadLevel() =>
        base.OnCompletedLoadLevel().SelectMany(_ => CharacterStage.SetBackgroundAsync(this, "detail_chara_1a_bg"));

    public override IObservable<Unit> Leave(NavigationOptions options)
    {
        CharacterVoicePlayer.Stop();
        return base.Leave(options);
    }
}

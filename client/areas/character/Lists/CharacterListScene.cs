using Solvane.Quorin.Areas.Camp.Scenes;
using Solvane.Quorin.Areas.Camp.Scripts.Common;
using Solvane.Quorin.Areas.Character.Presenters;
using Solvane.Quorin.Areas.Character.Scripts;
using Solvane.Quorin.Features.Audio;
using Solvane.Quorin.Features.Spectacle.Theater;

namespace Solvane.Quorin.Areas.Character.Scenes;

/// <summary>The player's characters: one on the stage, all of them below.</summary>
public sealed class CharacterListScene : CampSceneBase
{
    [Stored]
    public CharacterListFramePresenter ListFrame { get; set; } = null!;

    [Stored]
    public CharacterListScreenPresenter ScreenPresenter { get; set; } = null!;

    public override CampTopLevelScene TopLevelScene => CampTopLevelScene.Keep;

    public override bool HasHeader => false;

    public override IObservable<Unit> OnCompletedLoadLevel() => base.OnCompletedLoadLevel().SelectMany(_ => CharacterStage.SetBackgroundAsync(this, "item_chara_bg"));

    public override IObservable<Unit> Enter(NavigationOptions options) => OutOfSight(ScreenPresenter.SetFirst()).SelectMany(_ => base.Enter(options));

    public override IObservable<Unit> OnLeave(NavigationOptions options)
    {
        CharacterVoicePlayer.Stop();

        return base.OnLeave(options);
    }

    public IObservable<Unit> CharacterTap(CharacterThumbnail model) =>
        SpectacleTheater.Current.CanChangeCharacter.Value ? ScreenPresenter.ShowAsync(model) : Observable.ReturnUnit();

    public IObservable<Unit> CharacterLongTap(CharacterThumbnail model)
    {
        SpectacleTheater.Current.MoveBackstageCurrent();
        return NavigationService.Current.NavigateAsync(new CharacterDetailSceneArgs(model.Character, ListFrame.Characters));
    }

    protected override string GetSceneTitleCore() => Term.SceneTitle.CharacterList.GetTerm();

    protected override void Fill(Arrival arrival) => ListFrame.Fill(arrival);

    protected override void InitializeCore()
    {
        ListFrame.Initialize(
            (setting, display) => CharacterThumbnail.GetCharacterListModels(
                ApplicationContext.Current.User.CharacterList.All, setting, display, CharacterTap, CharacterLongTap),
            SceneShared);
        ScreenPresenter.Initialize(ListFrame.ListModel, SceneShared);
        ListFrame.OnSorted.Where(_ => IsActive).Select(_ => ScreenPresenter.SetFirst()).Switch().Subscribe().AddTo(LifetimeDisposables);
    }
}

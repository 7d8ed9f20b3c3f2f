using Solvane.Quorin.Areas.Camp.Scenes;
using Solvane.Quorin.Areas.Camp.Scripts.Common;
using Solvane.Quorin.Areas.Character.Presenters;
using Solvane.Quorin.Areas.Character.Scripts;
using Solvane.Quorin.Areas.Deck.Scripts;
using Solvane.Quorin.Areas.Tutorial.Presenters;
using Solvane.Quorin.Areas.Tutorial.Scripts;

namespace Solvane.Quorin.Areas.Tutorial.Scenes;

public sealed class TutorialDeckCharacterSelectSceneArgs(PlayerDeck deck) : SceneArgsBase(SceneNames.TutorialDeckCharacterSelect)
{
    public PlayerDeck SelectedDeck => deck;
}

/// <summary>The player's characters, of whom the lesson wants the one that was summoned last.</summary>
public sealed class TutorialDeckCharacterSelectScene : CampSceneBase
{
    [Stored]
    private CharacterListFramePresenter listFrame = null!;

    public override CampTopLevelScene TopLevelScene => CampTopLevelScene.Keep;

    public override bool HasHeader => false;

    public override bool UseDefaultTransitionAnimation => false;

    private PlayerDeck SelectedDeck => ((TutorialDeckCharacterSelectSceneArgs)RawArg!).SelectedDeck;

    public override void OnReady(NavigationOptions options)
    {
        base.OnReady(options);
        var lesson = new ScreenLesson(this).Skippable();
        lesson.Begin(lesson.AskForTile(() => listFrame.CharacterListPresenter.FirstCharacterThumbnailPresenter!), ScreenLesson.Do(Place));
    }

    protected override bool CanGlobalBackCore() => false;

    protected override void InitializeCore() => listFrame.Initialize(
        (setting, display) =>
        [
            .. CharacterThumbnail.GetTutorialCharacterSelectList(SelectedDeck, setting, display)
                .OrderByDescending(static tile => tile.CharacterId == ApplicationContext.Current.Tutorial!.GachaCharacterId),
        ],
        SceneShared);

    protected override void Fill(Arrival arrival) => listFrame.Fill(arrival);

    private void Place()
    {
        SelectedDeck.DeckCharacters[TutorialDeckEdit.Position] = listFrame.Characters[0];
        SelectedDeck.UpdateParameters();
        NavigationService.Current.NavigateBackWithUnloadSelfAsync(Unit.Default).Subscribe();
    }
}

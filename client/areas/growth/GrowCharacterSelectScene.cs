/*
 * Lists the characters for one kind of growth and opens the matching growth scene for the one
 * tapped. The list frame calls GetModels, which has Mark set a reason icon and shade on the tiles
 * and then sorts them by those marks. The growth category comes from the arguments and decides
 * both the marks and the scene that a tap leads to. In the growth tutorial, the tutorial's
 * character is sorted to the front, and OnReady guides the player to the first tile.
 */
using Solvane.Quorin.Areas.Camp.Scenes;
using Solvane.Quorin.Areas.Camp.Scripts.Common;
using Solvane.Quorin.Areas.Character.Presenters;
using Solvane.Quorin.Areas.Tutorial.Presenters;
using Solvane.Quorin.Areas.Tutorial.Scripts;
using Solvane.Quorin.Features.Audio;

namespace Solvane.Quorin.Areas.Character.Scenes;

using Solvane.Quorin.Areas.Character.Scripts;

/// <summary>Lets the player choose whom to raise. Those who can't grow in that way stand last, in the shade.</summary>
public sealed class GrowCharacterSelectScene : CampSceneBase
{
    public enum CharacterEvolutionStatus
    {
        NotEvolvable,
        LevelShort,
        MaterialShort,
        Evolvable,
    }

    [Stored]
    public CharacterListFramePresenter ListFrame { get; set; } = null!;

    public override CampTopLevelScene TopLevelScene => CampTopLevelScene.Keep;

    public override bool HasHeader => false;

    private static UserTutorialModel Tutorial => ApplicationContext.Current.Tutorial!;

    private CharacterListThumbnailPresenter First => ListFrame.CharacterListPresenter.FirstCharacterThumbnailPresenter!;

    /// <summary>
    /// Missing or foreign arguments count as default ones, so the scene also works when opened
    /// without a category.
    /// </summary>
    private GrowCharacterSelectSceneArgs Args => RawArg as GrowCharacterSelectSceneArgs ?? new();

    public static IObservable<Unit> OpenAsync(CharacterGrowCategory category, Character? shown)
    {
        SolvaneAudioPlayer.SE.Play("SE_0000");
        return NavigationService.Current.NavigateAsync(new GrowCharacterSelectSceneArgs { GrowCategory = category, SelectedCharacterGroupId = shown?.CharacterGroupId });
    }

    /// <summary>
    /// The first obstacle wins. A character at level 59 of 60 who also lacks materials counts as
    /// LevelShort, and MaterialShort is reported only at the cap. A null or empty need list means
    /// NotEvolvable, though HasMaterialsFor alone would accept an empty one.
    /// </summary>
    public static CharacterEvolutionStatus GetEvolutionStatus(Character character) =>
        character.EvolutionCount == character.MaxEvolutionCount || character.EvolutionMaterials is not { Count: > 0 } ? CharacterEvolutionStatus.NotEvolvable
        : character.Level < character.CurrentMaxLevel ? CharacterEvolutionStatus.LevelShort
        : CharacterEvolution.HasMaterialsFor(character) ? CharacterEvolutionStatus.Evolvable
        : CharacterEvolutionStatus.MaterialShort;

    public override void OnReady(NavigationOptions options)
    {
        base.OnReady(options);
        if (Tutorial.IsCharacterGrowTutorial)
        {
            var lesson = new ScreenLesson(this).Skippable();
            // The tile is looked up when the lesson asks for it, not when the lesson is set up.
            // The last step does what a tap would do, and subscribes to it as nobody else will.
            lesson.Begin(lesson.AskForTile(() => First), ScreenLesson.Do(() => CharacterOnClick(First.Model).Subscribe()));
        }
    }

    public CharacterThumbnail[] GetModels(CharacterSortSetting setting, IReactiveProperty<CharacterDisplaySwitchType> display)
    {
        var deck = ApplicationContext.Current.User.DeckManager.GetCurrentDeck();
        var tiles = CharacterThumbnail.GetGrowCharacterSelectList(deck, setting, display, CharacterOnClick, CharacterLongTap);
        // Must come before the sorting, which reads the shade and IsImpossibleSelect that Mark
        // sets.
        Array.ForEach(tiles, Mark);
        return
        [
            .. tiles
                .OrderByDescending(static tile => Tutorial.IsCharacterGrowTutorial && tile.CharacterId == Tutorial.GachaCharacterId)
                .ThenBy(static tile => tile.ShadowType.Value)
                .ThenBy(static tile => tile.IsImpossibleSelect),
        ];
    }

    public IObservable<Unit> CharacterOnClick(CharacterThumbnail model)
    {
        // Any category other than Skill and Evolution leads to the normal growth scene.
        SingleGrowSceneArgsBase next = Args.GrowCategory switch
        {
            CharacterGrowCategory.Skill => new CharacterSkillGrowSceneArgs(),
            CharacterGrowCategory.Evolution => new CharacterEvolutionSceneArgs(),
            _ => new CharacterGrowSceneArgs(),
        };
        (next.CharacterGroupId, next.IsReset) = (model.Character.CharacterGroupId, false);
        return NavigationService.Current.NavigateAsync(next, SceneStackOperation.Pop);
    }

    public IObservable<Unit> CharacterLongTap(CharacterThumbnail model) =>
        NavigationService.Current.NavigateAsync(new CharacterDetailSceneArgs(model.Character, ListFrame.Characters));

    protected override string GetSceneTitleCore() => Term.SceneTitle.CharacterSelect.GetTerm();

    protected override void InitializeCore() => ListFrame.Initialize(GetModels, SceneShared);

    protected override void Fill(Arrival arrival) => ListFrame.Fill(arrival);

    /// <summary>
    /// Derives the icon first, then shade and selectability from the icon, so a new reason needs an
    /// arm in both switches. Without one in the second, it is treated as impossible and shaded
    /// black.
    /// </summary>
    private void Mark(CharacterThumbnail tile)
    {
        var character = tile.Character;
        // When a guard fails, the category falls through to None: a character at level 10 of 60
        // has no obstacle to normal growth, while one at 60 of 60 gets LvMax. Evolution has no
        // guard, as GetEvolutionStatus covers its cases.
        var reason = tile.SelectImproperIconType.Value = Args.GrowCategory switch
        {
            CharacterGrowCategory.Normal when character.Level >= character.CurrentMaxLevel => CharacterSelectImproperIconType.LvMax,
            CharacterGrowCategory.Skill when character.SkillLevel >= character.MaxSkillLevel => CharacterSelectImproperIconType.SkillLvMax,
            CharacterGrowCategory.Evolution => GetEvolutionStatus(character) switch
            {
                CharacterEvolutionStatus.NotEvolvable => CharacterSelectImproperIconType.NoEvolution,
                CharacterEvolutionStatus.LevelShort => CharacterSelectImproperIconType.LvShortage,
                CharacterEvolutionStatus.MaterialShort => CharacterSelectImproperIconType.MaterialShortage,
                _ => CharacterSelectImproperIconType.None,
            },
            _ => CharacterSelectImproperIconType.None,
        };
        (tile.ShadowType.Value, tile.IsImpossibleSelect) = reason switch
        {
            CharacterSelectImproperIconType.None => (CharacterThumbnailShadowType.None, false),
            CharacterSelectImproperIconType.MaterialShortage => (CharacterThumbnailShadowType.Gray, false),
            CharacterSelectImproperIconType.LvShortage => (CharacterThumbnailShadowType.Black, false),
            _ => (CharacterThumbnailShadowType.Black, true),
        };
        // If no character was shown on opening, the selected ID is null and no tile is marked.
        tile.IsSelected.Value = character.CharacterGroupId == Args.SelectedCharacterGroupId;
    }
}

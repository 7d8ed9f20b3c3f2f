using Solvane.Quorin.Features.UI.Loadings;

namespace Solvane.Quorin.Areas.Character.Scenes;

using Solvane.Quorin.Areas.Character.Scripts;

public sealed class CharacterDetailSceneArgs : SolvaneSceneArgsBase
{
    /// <summary>For the player's own character of a group.</summary>
    public CharacterDetailSceneArgs(int id, Character[]? characterList = null)
        : base(SceneNames.CharacterDetail) => (GroupId, CharacterList) = (id, characterList);

    public CharacterDetailSceneArgs(Character chara, Character[]? characterList = null, LoadingDisplay? loadingDisplay = null)
        : this(chara.CharacterGroupId, characterList)
    {
        Character = chara;
        LoadingDisplay = loadingDisplay ?? LoadingDisplay.GetSceneChange();
        LoadingDisplay.HideNavigationLoadingTiming = HideNavigationLoadingTiming.AfterTransition;
    }

    public int GroupId { get; set; }

    public Character? Character { get; set; }

    /// <summary>The way back then leads to the choice of the next one to evolve.</summary>
    public bool IsEvolutionResult { get; set; }

    public RoleType CurrentRoleType { get; set; }

    public bool ForceHideGrowNavigateButton { get; set; }

    /// <summary>Those that the player can swipe to.</summary>
    public Character[]? CharacterList { get; set; }
}

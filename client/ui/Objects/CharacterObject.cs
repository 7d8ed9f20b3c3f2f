using Solvane.Quorin.Areas.Book.Scenes;
using Solvane.Quorin.Areas.Book.Scripts.CharacterBookDetail;
using Solvane.Quorin.Areas.Character.Scenes;
using Solvane.Quorin.Areas.Character.Scripts;
using Solvane.Quorin.Data.Character;
using Solvane.Share.Responses.SolvaneObject;

namespace Solvane.Quorin.Features.SolvaneObject;

public class CharacterObject : SolvaneObjectBase
{
    private readonly CharacterMaster master;

    public CharacterObject(SolvaneObjectResponse entry)
        : this(entry, CharacterMasterCache.ByCharacterId[entry.ObjectId])
    {
    }

    private CharacterObject(SolvaneObjectResponse entry, CharacterMaster master)
        : base(entry, master.IconMedium) => (this.master, Name, IconNumVisibility) = (master, master.Name, Visibility.Collapsed);

    public CharacterRank Rank => master.Rank;

    /// <summary>The player has just received it: the popup then shows their own.</summary>
    public bool ShowOwn { get; set; }

    public AsyncSpriteCache MediumIcon => master.IconMedium;

    public AsyncSpriteCache SmallIcon => master.IconSmall;

    public override int GetUserHasNum() => ApplicationContext.Current.User.CharacterList.GetCharacterByGroupId(master.CharacterGroupId) is null ? 0 : 1;

    public override IObservable<Unit> NavigateToPopupInfo(bool isImproperMoreNavigate) => ShowOwn
        ? NavigationService.Current.NavigateAsync(new CharacterDetailSceneArgs(master.CharacterGroupId) { ForceHideGrowNavigateButton = true })
        : NavigationService.Current
            .NavigateAsPopupAsync<object?>(new CharacterBookDetailSceneArgs(master.CharacterId, CharacterBookDetailStatus.Lv1))
            .ToUnit();
}

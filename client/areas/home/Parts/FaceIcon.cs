using Solvane.Quorin.Areas.Camp.Scripts.Common;
using Solvane.Quorin.Areas.Character.Scripts;
using Solvane.Quorin.Data.Character;

namespace Solvane.Quorin.Areas.Home.Scripts;

/// <summary>The face of a party member. A tap brings that one to the front.</summary>
public sealed class FaceIcon(int characterId, int index, IReadOnlyReactiveProperty<int> currentIndex) : IDisposable, IPagerItem
{
    private readonly CharacterMaster? master = CharacterMasterCache.ByCharacterId.GetValueOrDefault(characterId);
    private readonly Subject<int> onSelect = new();
    private readonly ReadOnlyReactiveProperty<bool> isSelected = currentIndex.Select(current => current == index).ToReadOnlyReactiveProperty();

    public int CharatcerId => characterId;

    public int Index => index;

    public IReadOnlyReactiveProperty<bool> IsSelected => isSelected;

    /// <summary>Gives none for a character that the game doesn't know.</summary>
    public AsyncSpriteCache FaceIconSprite => master?.IconMedium ?? IconResources.NullSpriteCache;

    public void Select() => onSelect.OnNext(Index);

    public IObservable<int> OnSelectAsObservable() => onSelect;

    public void Dispose()
    {
        onSelect.Dispose();
        isSelected.Dispose();
    }
}

using Solvane.Quorin.Areas.Shared.Presenters;

namespace Solvane.Quorin.Areas.Character.Presenters;

using Solvane.Quorin.Areas.Character.Scripts;

/// <summary>Makes the tiles of a list for a setting.</summary>
public delegate CharacterThumbnail[] CharacterThumbnailSource(CharacterSortSetting setting, IReactiveProperty<CharacterDisplaySwitchType> display);

/// <summary>What all lists of characters have: the tiles, their count, and the buttons for order and display.</summary>
public sealed class CharacterListFramePresenter : SolvanePresenterBase<CharacterThumbnailSource>
{
    private readonly Subject<Unit> sorted = new();
    private CharacterThumbnailSource source = null!;

    [Stored]
    public CharacterListThumbnailListPresenter CharacterListPresenter { get; set; } = null!;

    [Stored]
    public CharacterDisplaySwitchPresenter DisplaySwitchPresenter { get; set; } = null!;

    [Stored]
    public CharacterSortSettingsOpenPresenter SortSettingsOpenPresenter { get; set; } = null!;

    [Stored]
    public CharacterSortSettingsStatePresenter SortSettingsStatePresenter { get; set; } = null!;

    [Stored]
    public ListCountPresenter ListCountPresenter { get; set; } = null!;

    [Stored]
    public UIElement EmptyPanel { get; set; } = null!;

    public ReactiveCollection<CharacterThumbnail> ListModel { get; } = [];

    public ReactiveProperty<CharacterSortSetting> SortSetting { get; } = new(new CharacterSortSetting());

    public ReactiveProperty<CharacterDisplaySwitchType> DisplaySwitchType => DisplaySwitchPresenter.DisplaySwitchType;

    public ReactiveProperty<int> CurrentListCount { get; } = new(0);

    public ReactiveProperty<int> MaxListCount { get; } = new(0);

    /// <summary>Told when the list has followed a new setting.</summary>
    public IObservable<Unit> OnSorted => sorted;

    /// <summary>Those on the tiles, in their order.</summary>
    public Character[] Characters => [.. ListModel.Where(static tile => !tile.IsRemove).Select(static tile => tile.Character)];

    public override void Initialize(CharacterThumbnailSource thumbnailSource, SceneSharedParameters sceneShared)
    {
        source = thumbnailSource;
        DisplaySwitchPresenter.Initialize(CharacterDisplaySwitchType.Character, sceneShared);
        CharacterListPresenter.Initialize(ListModel, sceneShared);
        SortSettingsOpenPresenter.Initialize(SortSetting, sceneShared);
        SortSettingsStatePresenter.Initialize(SortSetting, sceneShared);
        ListCountPresenter.Initialize((CurrentListCount, MaxListCount), sceneShared);
        SortSetting.Skip(1).Subscribe(setting =>
        {
            DisplaySwitchType.Value = setting.CharacterSortType.ToDisplaySwitchType();
            UpdateList();
            CharacterListPresenter.ScrollViewer.ResetScrollPosition(forceUpdate: true);
            sorted.OnNext(Unit.Default);
        }).AddTo(LifetimeDisposables);
    }

    /// <summary>Makes the tiles anew. Order, filters and display stay.</summary>
    public void UpdateList()
    {
        var setting = SortSetting.Value;
        var tiles = source(setting, DisplaySwitchType);
        setting.TargetSortList = [.. setting.IsFiltering ? source(new(), DisplaySwitchType) : tiles];
        MaxListCount.Value = setting.MaxListCount = setting.TargetSortList.Count(static tile => tile is not CharacterThumbnail { IsRemove: true });
        CurrentListCount.Value = tiles.Count(static tile => !tile.IsRemove);
        ListModel.ReplaceAll(tiles);
        EmptyPanel.Show(tiles.Length == 0);
    }

    /// <summary>Who comes back finds the list as they left it, who comes anew in its first order.</summary>
    public void Fill(Arrival arrival)
    {
        if (arrival == Arrival.Anew)
        {
            SortSetting.Value = new();
        }
        else if (arrival == Arrival.Back)
        {
            UpdateList();
        }
    }
}

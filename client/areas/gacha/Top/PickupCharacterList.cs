using Solvane.Quorin.Areas.Book.Scripts.CharacterBookDetail;
using Solvane.Quorin.Areas.Camp.Scripts.Common;
using Solvane.Quorin.Areas.Character.Scripts;
using Solvane.Quorin.Data.Character;
using Solvane.Share.Logics;
using Solvane.Share.Responses.Gacha;

namespace Solvane.Quorin.Areas.Gacha.Scripts.GachaTop;

/// <summary>A character whom a tab features.</summary>
/// <param name="Index">The page, from -1.</param>
public sealed record PickupCharacterInfo(int Index, CharacterMaster Master, GachaPickupCharacterRibbonType RibbonType)
{
    public IViewableCharacterStatus Status => field ??= new CharacterBookMaxStatus(Master);
}

/// <summary>The pages of the featured characters, which go round.</summary>
public sealed class PickupCharacterPager : Pager<PickupCharacterInfo>
{
    public PickupCharacterPager(IEnumerable<GachaDrawSelectResponse> responses)
        : base(static info => info.Index)
    {
        var pickups = responses.SelectMany(static selection => selection.PickupCharacters)
            .Where(static pickup => !pickup.ShowDetailOnly)
            .DistinctBy(static pickup => pickup.CharacterId)
            .OrderBy(static pickup => pickup.OrderIndex);
        foreach (var (place, pickup) in pickups.Index())
        {
            Items.Add(new(place - 1, CharacterMasterCache.ByCharacterId[pickup.CharacterId], pickup.RibbonType));
        }
    }

    /// <summary>Who stands so many pages from the open one.</summary>
    public PickupCharacterInfo Peek(int moveCount) => Items[MathHelper.RoundBetween(Current.Value + 1 + moveCount, 0, Items.Count)];

    public void Move(int moveCount) => Current.Value = Peek(moveCount).Index;
}

/// <summary>The characters whom a tab features. They take turns on the stage.</summary>
public sealed class PickupCharacterList : DisposableLogicBase, IGachaListTemplate
{
    public const int AutoChangeSecond = 5;

    private float shownFor;

    public PickupCharacterList(IEnumerable<GachaDrawSelectResponse> responses, IReadOnlyReactiveProperty<bool> enabled)
    {
        Enabled = enabled;
        Pager = new PickupCharacterPager(responses).AddTo(LifetimeDisposables);
        CurrentCharacterInfo = Pager.Current.Select(_ => Pager.Peek(0)).ToReadOnlyReactiveProperty().AddTo(LifetimeDisposables);
    }

    public GachaListTemplateType GachaListTemplateType => GachaListTemplateType.PickupCharacter;

    public PickupCharacterPager Pager { get; }

    public IReadOnlyReactiveProperty<PickupCharacterInfo> CurrentCharacterInfo { get; }

    public IReadOnlyReactiveProperty<bool> Enabled { get; }

    /// <summary>Counts this frame, and tells whether it is the next one's turn.</summary>
    public bool CheckAutoChengeTime() => (shownFor += Time.DeltaTime) >= AutoChangeSecond;

    public void ResetAutoChengeTimeCount() => shownFor = 0;
}

using Solvane.Quorin.Areas.User.Scripts;

namespace Solvane.Quorin.Areas.Menu.Scripts;

/// <summary>Something that can lie on a palette.</summary>
public sealed record PaletteThing(int Id, IObservable<Sprite?> Icon, string Name = "", bool ShoutEnabled = false);

/// <summary>A place of a palette, or with no place one of the things that the player owns.</summary>
public sealed class PaletteItem(Palette model, int? place, PaletteThing? thing)
{
    public Palette Model => model;

    public int? Place => place;

    public ReactiveProperty<PaletteThing?> Thing { get; } = new(thing);
}

/// <summary>Places that the player fills with two taps: one on what shall move, one on where it goes.</summary>
public abstract class Palette
{
    public ReactiveCollection<PaletteItem> Places { get; } = [];

    /// <summary>Also what lies on a place already.</summary>
    public ReactiveCollection<PaletteItem> Owned { get; } = [];

    public ReactiveProperty<PaletteItem?> Selected { get; } = new();

    /// <summary>Heard with each tap.</summary>
    public virtual string? TapSound => null;

    /// <summary>Reads the palette as it is stored.</summary>
    public abstract void UpdateList();

    /// <summary>Stores the whole palette.</summary>
    public abstract IObservable<Unit> Execute();

    /// <summary>A place that is tapped twice is emptied, two places swap.</summary>
    public void Select(PaletteItem tapped)
    {
        if (Selected.Value is not { } first || tapped.Place is null)
        {
            Selected.Value = Selected.Value == tapped ? null : tapped;
            return;
        }

        var moved = first == tapped ? null : first.Thing.Value;
        if (first.Place is not null)
        {
            first.Thing.Value = tapped.Thing.Value;
        }

        (tapped.Thing.Value, Selected.Value) = (moved, null);
    }

    protected void Reset(IEnumerable<(int Place, int Id)> places, PaletteThing[] owned)
    {
        Selected.Value = null;
        Places.ReplaceAll([.. places.OrderBy(static entry => entry.Place).Select(entry => new PaletteItem(this, entry.Place, Array.Find(owned, thing => thing.Id == entry.Id)))]);
        Owned.ReplaceAll([.. owned.Select(thing => new PaletteItem(this, null, thing))]);
    }
}

/// <summary>The gestures that lie at hand.</summary>
public sealed class EmotionSetting : Palette
{
    private const int Nothing = -1;

    private static Emotion.UserEmotionList Stored => ApplicationContext.Current.User.UserEmotionList;

    public override string TapSound => "SE_0007";

    public override void UpdateList() => Reset(
        Stored.CurrentEmotionByPositionId.Select(static entry => (entry.Key, entry.Value?.EmotionId ?? Nothing)),
        [.. Stored.All.Select(static emotion => new PaletteThing(emotion.EmotionId, emotion.Icon, emotion.Name))]);

    public override IObservable<Unit> Execute() => new SolvaneClient().Emotion
        .UpdatePositionEmotionIdAllAsync([.. Places.Select(static item => item.Place!.Value)], [.. Places.Select(static item => item.Thing.Value?.Id ?? Nothing)])
        .Do(Stored.UpdateAllByResponses)
        .ToUnit();
}

/// <summary>The pages of stamps that the chat offers.</summary>
public sealed class StampSetting : Palette
{
    private const int PageSize = UserStamps.StampsPerPage;

    private static UserStamps Stored => ApplicationContext.Current.User.UserStamps;

    public PaletteItem[] PageOf(int page) => [.. Places.Where(item => item.Place / PageSize == page)];

    public void RemoveAllStamps(int page)
    {
        Array.ForEach(PageOf(page), static item => item.Thing.Value = null);
        Selected.Value = null;
    }

    public override void UpdateList() => Reset(
        Stored.PagedStamps.Value.Select(static entry => ((entry.Page * PageSize) + entry.OrderInPage, entry.Stamp.Master.StampId)),
        [.. Stored.AllUserStampsOrderByStampId.Value.Select(static stamp => new PaletteThing(stamp.Master.StampId, stamp.Image, ShoutEnabled: stamp.Master.ShoutEnabled))]);

    public override IObservable<Unit> Execute()
    {
        var filled = Places.Where(static item => item.Thing.Value is not null).Select(static item => (Place: item.Place!.Value, item.Thing.Value!.Id)).ToList();
        return new SolvaneClient().Chat
            .UpdateUserStampInfoAsync([.. filled.Select(static item => item.Place / PageSize)], [.. filled.Select(static item => item.Place % PageSize)], [.. filled.Select(static item => item.Id)])
            .Do(Stored.UpdateByResponse)
            .ToUnit();
    }
}

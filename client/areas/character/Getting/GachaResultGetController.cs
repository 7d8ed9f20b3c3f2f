namespace Solvane.Quorin.Areas.Gacha.Scripts;

/// <summary>Shows the stage in an effect, and passes on the moments that the effect's clips call.</summary>
public sealed class GachaResultGetController : ScriptComponent
{
    private readonly Subject<Unit> appeals = new();
    private readonly Subject<Unit> shows = new();
    private readonly Subject<Unit> hides = new();

    /// <summary>Where the character appears.</summary>
    [Stored]
    public RawImage CharacterRoot { get; set; } = null!;

    /// <summary>The character shall show off.</summary>
    public IObservable<Unit> OnAppeal => appeals;

    /// <summary>There is room for words.</summary>
    public IObservable<Unit> OnShowInfo => shows;

    public IObservable<Unit> OnHideInfo => hides;

    public void Appeal() => appeals.OnNext(Unit.Default);

    public void ShowInfo() => shows.OnNext(Unit.Default);

    public void HideInfo() => hides.OnNext(Unit.Default);
}

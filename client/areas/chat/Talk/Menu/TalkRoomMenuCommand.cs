namespace Solvane.Quorin.Areas.Chat.Scripts.MenuButton;

/// <summary>An entry of a room's menu.</summary>
public abstract class TalkRoomMenuCommand(TalkRoomMenu menu, string caption) : DisposableLogicBase
{
    public TalkRoomMenu Menu => menu;

    public string Caption => caption;

    public IReadOnlyReactiveProperty<Sprite?> IconImage => IconImageInternal;

    public IReadOnlyReactiveProperty<Sprite?> IconBackgroundImage => IconBackgroundImageInternal;

    public ReactiveProperty<bool> IsEnabled { get; } = new(true);

    /// <summary>Draws the player's eye.</summary>
    public ReactiveProperty<bool> IsSelected { get; } = new();

    protected static INavigationService Navigation => NavigationService.Current;

    protected ReactiveProperty<Sprite?> IconImageInternal { get; } = new();

    protected ReactiveProperty<Sprite?> IconBackgroundImageInternal { get; } = new();

    protected ChatRoom Room => menu.Client.Room.Value ?? throw new InvalidOperationException($"{GetType().Name} needs an open room.");

    /// <summary>Once, by the button that shows the command.</summary>
    public virtual void Initialize(TalkRoomMenuSettings settings) =>
        (IconBackgroundImageInternal.Value, IconImageInternal.Value) = (settings.CommonIconBackground, IconOf(settings));

    public abstract IObservable<Unit> OnClicked();

    protected abstract Sprite? IconOf(TalkRoomMenuSettings settings);
}

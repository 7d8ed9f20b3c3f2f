/*
 * Explains why the game cannot start, choosing title and advice by ServerAddresses.Obstacle.
 * InitializeCore binds the buttons, and the close button leads to the reboot scene. Fill sets what
 * is visible and, for the two obstacles that can pass by themselves, also waits for the server and
 * then closes the popup.
 */
using Solvane.Quorin.Areas.Shared.Scenes;
using Solvane.Quorin.Areas.Title.Scripts;

namespace Solvane.Quorin.Areas.Title.Scenes;

/// <summary>Tells what keeps the player from the game. Closing it starts the game over, and so does the server as soon as another program lets go of its files.</summary>
public sealed class ServiceCheckPopupScene : SolvanePopupSceneBase
{
    [Stored]
    public TextElement Title { get; set; } = null!;

    [Stored]
    public TextElement ErrorCodeText { get; set; } = null!;

    [Stored]
    public UIElement NetworkAdvice { get; set; } = null!;

    [Stored]
    public UIElement SecondCopyAdvice { get; set; } = null!;

    [Stored]
    public UIElement SaveInUseAdvice { get; set; } = null!;

    [Stored]
    public UIElement DiskAdvice { get; set; } = null!;

    [Stored]
    public UIElement OldServerAdvice { get; set; } = null!;

    [Stored]
    public Button OfficialPageButton { get; set; } = null!;

    [Stored]
    public Button CloseButton { get; set; } = null!;

    protected override bool RequireFetch => false;

    protected override void InitializeCore()
    {
        BindClick(OfficialPageButton, OfficialPage.JumpToBrowser);
        RegisterAsDefaultCancelButton(CloseButton, static () => NavigationService.Current.ForceNavigateAsync(new RebootSceneArgs()));
    }

    protected override void Fill(Arrival arrival)
    {
        // None means that no particular obstacle is known, so it is told as a failed connection.
        Title.Text = ServerAddresses.Obstacle == ServerObstacle.None ? "連線失敗" : "還不能開始";
        // Each advice belongs to one value of Obstacle, so no two show together. A new value needs
        // its own line here, or the popup has a title without advice.
        NetworkAdvice.Show(ServerAddresses.Obstacle == ServerObstacle.None);
        SecondCopyAdvice.Show(ServerAddresses.Obstacle == ServerObstacle.GameIsOpen);
        SaveInUseAdvice.Show(ServerAddresses.Obstacle == ServerObstacle.SaveIsInUse);
        DiskAdvice.Show(ServerAddresses.Obstacle == ServerObstacle.CannotSave);
        OldServerAdvice.Show(ServerAddresses.Obstacle == ServerObstacle.IsOld);
        // A missing argument or code empties the text, so no earlier code stays visible.
        ErrorCodeText.Text = RawArg is ServiceCheckPopupSceneArgs { ErrorCode: { } code } ? $"錯誤代碼 {code}" : "";
        OfficialPage.ShowIfKnown(OfficialPageButton);
        if (ServerAddresses.Obstacle is ServerObstacle.GameIsOpen or ServerObstacle.SaveIsInUse)
        {
            // Once PrepareAsync yields, CancelDefault takes the way out that was registered with
            // the close button. VisitDisposables holds the subscription, so disposing them ends
            // the wait.
            ServerAddresses.PrepareAsync().SelectMany(_ => CancelDefault()).Subscribe().AddTo(VisitDisposables);
        }
    }
}

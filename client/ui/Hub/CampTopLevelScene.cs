namespace Solvane.Quorin.Areas.Camp.Scripts.Common;

/// <summary>The footer's button to whose screens a hub screen belongs.</summary>
public enum CampTopLevelScene
{
    /// <summary>The one that is lit already.</summary>
    Keep = -1,
    None = 0,
    Home = 1,
    CardJob = 2,
    Guild = 3,
    Town = 4,
    Chat = 5,
    Menu = 6,
}

Application.Name = "LanternRoad";
LocalServer.Offer();
using var surface = Surface.OpenWindow("提燈旅記", icon: "Title/Icon");
var start = SceneManager.LoadAsync("Initial");
Player.Play(() => start.IsOver);
if (start.Error is not null)
{
    Console.Error.WriteLine(start.Error.Message);
    return 1;
}

Player.Run(surface);
return 0;

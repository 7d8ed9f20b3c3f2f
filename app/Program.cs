using System.Reactive.Linq;
using Solvane.Quorin.Core;
using Talmet.Quorin.Scene;

Application.Name = "LanternRoad";
LocalServer.Offer();
try
{
    using var surface = Surface.OpenWindow("提燈旅記", icon: "Title/Icon");
    var start = SceneManager.LoadAsync("Initial");
    Player.Play(() => start.IsOver);
    if (start.Error is null)
    {
        Compilation.Begin(typeof(ServerAddresses).Assembly, typeof(NavigationService).Assembly, typeof(Loop).Assembly, typeof(Observable).Assembly);
        Player.Run(surface);
        return 0;
    }

    Console.Error.WriteLine(start.Error.Message);
}
catch (SurfaceException fault)
{
    Console.Error.WriteLine(fault.Message);
}

return 1;

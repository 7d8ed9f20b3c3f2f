Application.Name = "LanternRoad";
if (!Game.TryPrepare(args.FirstOrDefault()))
{
    return 1;
}

if (OpenCopy.BringToFront())
{
    return 0;
}

_ = Task.Run(OpenCopy.ListenAsync);
return Game.Run(Game.OpenWindow);

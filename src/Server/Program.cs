using ZOLT.Server;

IConfiguration settings = new ConfigurationBuilder().AddEnvironmentVariables("ZOLT_").AddCommandLine(args).Build();
await using LocalServer server = await LocalServer.StartAsync(new()
{
    DataFolder = settings["data"] ?? "server-data",
    IsDevelopment = settings["development"] == "true",
    Urls = settings["urls"] ?? "http://127.0.0.1:5700",
});
Console.WriteLine($"The server listens on {server.Url}");
await server.WaitForShutdownAsync();
return 0;

/*
 * Picks a job by the exact shape of the command line and hands it the one cache; arguments that
 * match no form print the usage to the error stream and give exit code 2, where a finished job
 * gives 0.
 */
using Hexhold.Baker;

var cache = BakeCache.ForUser();
switch (args)
{
    case ["bake", var folder]:
        Bakery.Bake(folder, cache);
        return 0;
    case ["sheet", var prefixes, var file]:
        ContactSheet.Write(Painting.PaintAll(prefixes.Split(',')), file, cache);
        return 0;
    case ["sheets", var folder]:
        ContactSheet.WriteAll(folder, cache);
        return 0;
    default:
        Console.Error.WriteLine(
            """
            usage: bake FOLDER                 bake the art, the font and the sounds
                   sheet PREFIX[,...] FILE.png draw the sprites whose names start so on one contact sheet
                   sheets FOLDER               draw contact sheets of all sprites
            """
        );
        return 2;
}

using Velmora.Licences;

// Writes whose work lies in a published folder besides our own, with the licences that have to go along.
if (args is not [var shipped, var typeface, var target])
{
    Console.Error.WriteLine("Usage: Licences <list of the shipped files> <licence of the typeface> <output file>");
    return 2;
}

try
{
    File.WriteAllText(target, LicenceFile.For(File.ReadAllLines(shipped), typeface));
    return 0;
}
catch (InvalidDataException e)
{
    Console.WriteLine(e.Message);
    return 1;
}
